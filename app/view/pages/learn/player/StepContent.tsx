import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { ImageTextItem } from '../ImageTextItem'
import type { CourseStep } from '../learnTypes'
import { RecipeMaterials } from '../materials/RecipeMaterials'

interface StepContentProps {
  step: CourseStep
  /** Called when the user changes the amounts of the recipe or selects another recipe. */
  onChangeRecipe(): void
}

export function StepContent({ step, onChangeRecipe }: StepContentProps) {
  const { educationCourseStepId, formulaType, recipe, recipeImageText, coverTitle } = step
  if (!recipe?.length && !recipeImageText?.length && !coverTitle) return null
  return (
    <>
      <View style={styles.band} />
      <ErrorBoundary>
        <RecipeMaterials key={educationCourseStepId} type={formulaType} data={recipe} onChangeRecipe={onChangeRecipe} />
      </ErrorBoundary>
      {recipeImageText?.length ? (
        recipeImageText.map((item) => <ImageTextItem key={item.educationCourseSummaryExtendId} data={item} />)
      ) : (
        <StepCoverHtml html={coverTitle} />
      )}
    </>
  )
}

const StepCoverHtml = ({ html }: { html?: string }) =>
  html ? (
    <HtmlWebView html={html} width={rpx(678)} replaceTagStyle={common.webViewReplaceTagStyle} style={styles.words} />
  ) : null

const styles = StyleSheet.create({
  band: { height: rpx(16), marginTop: rpx(40), backgroundColor: common.color.backgroundColor },
  words: { marginTop: rpx(36), marginLeft: rpx(36) },
})
