import { StyleSheet } from 'react-native'
import { SectionBox } from '@/components/ui/SectionBox'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Recipe } from '../recipe'
import { openRecipeQuestions } from './openRecipeQuestions'

interface QuestionSectionHeaderProps {
  recipe: Recipe
  hasAnswers: boolean
}

/** The heading above the answered questions. If no question has been answered, it invites the user to ask one. */
export function QuestionSectionHeader({ recipe, hasAnswers }: QuestionSectionHeaderProps) {
  if (hasAnswers) {
    return (
      <SectionBox style={styles.joined}>
        <SectionTitle title="热门问答" moreTitle="查看全部" onPressMore={() => openRecipeQuestions(recipe)} />
      </SectionBox>
    )
  }
  const openQuestionForm = () => {
    page.markCurrentRoute()
    page.go(`/question/edit?recipeContentId=${recipe.get('contentId')}`)
  }
  return (
    <SectionBox>
      <SectionTitle title="热门问答" moreTitle="提问" moreTitleStyle={styles.ask} onPressMore={openQuestionForm} />
      <Text style={styles.hint}>如果有疑问可以向作者提问哦</Text>
    </SectionBox>
  )
}

const styles = StyleSheet.create({
  joined: { paddingBottom: 0 },
  ask: { color: colors.orangeB },
  hint: { marginTop: rpx(20), marginHorizontal: rpx(30), fontSize: rpx(26), lineHeight: rpx(37), color: '#999' },
})
