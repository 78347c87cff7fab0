import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { RecipeRefRow } from '@/components/content/RecipeRefRow'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Question } from '../questionTypes'

interface QuestionContentProps {
  question: Question
  answerNum: number
}

/** CSS for the tags in the description. `pre-wrap` keeps the line breaks that the author has typed. */
const TAG_STYLES = [...common.webViewReplaceTagStyle, { tag: 'p', style: 'white-space: pre-wrap;' }]

export function QuestionContent({ question, answerNum }: QuestionContentProps) {
  const recipe = question.get('recipe')
  return (
    <>
      <View style={styles.box}>
        <Text style={styles.title}>{question.get('coverTitle')}</Text>
        <HtmlWebView
          html={question.get('description')}
          width={common.size.width - 30}
          replaceTagStyle={TAG_STYLES}
          style={styles.text}
        />
        {recipe?.get('contentId') ? (
          <RecipeRefRow
            image={recipe.get('image')}
            title={recipe.get('title')}
            clientName={recipe.get('clientName')}
            stepNum={question.get('recipeStepNums')}
            onPress={() => page.go(`/recipe/${recipe.get('contentId')}`)}
          />
        ) : null}
      </View>
      <Text style={styles.count}>{answerNum > 99 ? '99+' : answerNum} 回答</Text>
    </>
  )
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: 15, paddingVertical: 10, gap: 10, backgroundColor: '#fff' },
  /** Compensates for the margin that the web view has below its content. */
  text: { marginBottom: -10 },
  title: { fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: colors.black31 },
  count: { padding: 15, fontSize: 16, color: '#999' },
})
