import { Pressable, StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/ui/TextButton'
import { page } from '@/core/page/page'
import { ContentType } from '@/core/router/getPageType'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { AnsweredQuestion, type AnsweredQuestionProps } from './AnsweredQuestion'
import { highlight } from './highlight'
import { RecipeRefRow } from './RecipeRefRow'
import { TextWithIcon } from './TextWithIcon'

interface QuestionCellProps extends AnsweredQuestionProps {
  /** Hides the "去回答" button, which opens the question so that the user can answer it. */
  writeButtonHidden?: boolean
}

export const QuestionCell = (props: QuestionCellProps) =>
  props.data.get('type') === ContentType.ANSWER ? <AnsweredQuestion {...props} /> : <Question {...props} />

function Question({ data, writeButtonHidden, style }: QuestionCellProps) {
  const summary = data.get('coverSummary')
  const recipe = data.get('recipe')
  const answerNum = data.get('answerNum') ?? 0
  const open = () => page.go(data.get('link'))
  return (
    <Pressable style={[styles.cell, style]} onPress={open}>
      <TextWithIcon icon={images.new.question} iconSize={rpx(48)} lineHeight={rpx(48)} style={styles.title}>
        {highlight(data.get('coverTitle') ?? '', data.get('keyword'))}
      </TextWithIcon>
      {summary ? (
        <Text numberOfLines={3} style={styles.summary}>
          {summary}
        </Text>
      ) : null}
      {recipe?.get('contentId') ? (
        <RecipeRefRow
          image={recipe.get('image')}
          title={recipe.get('title')}
          clientName={recipe.get('clientName')}
          stepNum={data.get('recipeStepNums')}
          onPress={() => page.go(`/recipe/${recipe.get('contentId')}`)}
          style={styles.recipe}
        />
      ) : null}
      <View style={styles.bottom}>
        <Text style={styles.answers}>{answerNum ? `共${answerNum > 99 ? '99+' : answerNum}条回答` : '暂无回答'}</Text>
        {!writeButtonHidden && <TextButton title="去回答" onPress={open} />}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  cell: { marginBottom: rpx(20), padding: rpx(30), backgroundColor: '#fff' },
  title: { fontSize: rpx(32), fontWeight: 'bold', color: colors.black31 },
  summary: { marginTop: rpx(12), fontSize: rpx(28), lineHeight: rpx(42), color: '#999' },
  recipe: { marginTop: rpx(20) },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: rpx(20) },
  answers: { fontSize: rpx(26), lineHeight: rpx(60), color: '#999' },
})
