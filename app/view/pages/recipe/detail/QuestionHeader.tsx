import { StyleSheet } from 'react-native'
import { SectionBox } from '@/components/ui/SectionBox'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Recipe } from '../recipe'
import { openQuestions } from './openQuestions'

interface QuestionHeaderProps {
  recipe: Recipe
  hasAnswers: boolean
}

/** Stands above the answers to readers' questions, or asks for the first question. */
export function QuestionHeader({ recipe, hasAnswers }: QuestionHeaderProps) {
  if (hasAnswers) {
    return (
      <SectionBox style={styles.joined}>
        <SectionTitle title="热门问答" moreTitle="查看全部" onPressMore={() => openQuestions(recipe)} />
      </SectionBox>
    )
  }
  const ask = () => {
    page.markCurrentRoute()
    page.go(`/question/edit?recipeContentId=${recipe.get('contentId')}`)
  }
  return (
    <SectionBox>
      <SectionTitle title="热门问答" moreTitle="提问" moreTitleStyle={styles.ask} onPressMore={ask} />
      <Text style={styles.hint}>如果有疑问可以向作者提问哦</Text>
    </SectionBox>
  )
}

const styles = StyleSheet.create({
  joined: { paddingBottom: 0 },
  ask: { color: colors.orangeB },
  hint: { marginTop: rpx(20), marginHorizontal: rpx(30), fontSize: rpx(26), lineHeight: rpx(37), color: '#999' },
})
