import type { List } from 'immutable'
import type { ReactNode } from 'react'
import { type Animated, StyleSheet, View } from 'react-native'
import { AdSection } from '@/components/content/AdSection'
import { CourseSection } from '@/components/content/CourseSection'
import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import { QuestionCell } from '@/components/content/QuestionCell'
import { SectionBox } from '@/components/ui/SectionBox'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { analyseModule } from '@/core/errors/analyseModule'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { MaterialCountInput } from '../MaterialCountInput'
import { MaterialRow } from '../MaterialRow'
import type { Recipe } from '../recipe'
import { AdImageList } from './AdImageList'
import { DishStrip } from './DishStrip'
import { QuestionSectionHeader } from './QuestionSectionHeader'
import { RecipeIntro } from './RecipeIntro'
import type { RecipePageProps } from './RecipeScreen'
import { RecipeStepItem } from './RecipeStepItem'
import { RecipeStrip } from './RecipeStrip'
import { RelatedVideos } from './RelatedVideos'
import { TipBlock } from './TipBlock'

interface SectionRow {
  key: RowKey
  element: ReactNode
}

interface KeyedRecord {
  get(member: 'key'): RowKey
}

export interface Section {
  key: string
  header?: ReactNode
  data: SectionRow[]
}

export interface RecipeContentProps extends RecipePageProps {
  scrollY: Animated.Value
  /** Whether to show personalized recommendations. */
  isShowRecommend: boolean
  followAndUnFollow(): void
  /** Called when the field for the number of servings gets or loses the focus. */
  onFocusInput(isFocused: boolean): void
}

const createSingleRowSection = (key: string, element: ReactNode): Section => ({ key, data: [{ key, element }] })

const createRows = <Item extends KeyedRecord>(
  items: List<Item>,
  draw: (item: Item, index: number) => ReactNode,
): SectionRow[] => items.map((item, index) => ({ key: item.get('key'), element: draw(item, index) })).toArray()

/** The ingredients, with a field to choose the number of servings. */
function createMaterialSection({ recipeData: recipe, action, onFocusInput }: RecipeContentProps): Section {
  const changeQuantity = (count: string) => {
    analyseModule.trackEventWithMap('click_recipe_quantity', {})
    return action('changeQuantity', count)
  }
  return {
    key: 'material',
    header: (
      <>
        <SectionTitle title="食材用料" />
        {recipe.get('quantity') ? (
          <MaterialCountInput
            quantity={recipe.get('quantity')}
            unit={recipe.get('unit')}
            changeQuantity={changeQuantity}
            onFocus={() => onFocusInput(true)}
            onBlur={() => onFocusInput(false)}
            style={styles.servings}
          />
        ) : null}
      </>
    ),
    data: createRows(recipe.get('material'), (material) => (
      <MaterialRow name={material.get('name')} weight={material.get('weight')} />
    )),
  }
}

function createStepSection(recipe: Recipe): Section {
  const showStepViewer = (index: number) => page.go(`/recipe/${recipe.get('contentId')}/step?stepNum=${index}`)
  return {
    key: 'step',
    header: <View style={styles.space} />,
    data: createRows(recipe.get('step'), (step, index) => (
      <RecipeStepItem
        stepNum={index + 1}
        image={step.get('image')}
        text={step.get('text')}
        onPress={() => showStepViewer(index)}
        onPressFollow={index === 0 ? () => showStepViewer(0) : undefined}
      />
    )),
  }
}

function createQuestionSection({ recipeData: recipe, questionData, action }: RecipeContentProps): Section {
  const answers = questionData.get('data')
  return {
    key: 'question',
    header: <QuestionSectionHeader recipe={recipe} hasAnswers={!answers.isEmpty()} />,
    data: createRows(answers, (answer, index) => (
      <QuestionCell
        data={answer}
        index={index}
        clientId={recipe.get('clientId')}
        like={() => action('likeQuestion', index)}
        reward={() => action('rewardQuestion', index)}
      />
    )),
  }
}

export function createRecipeSections(props: RecipeContentProps): Section[] {
  const { recipeData: recipe, contentId, visitNum, clientRecipe, recommendCourse, adData } = props
  const { randRecommendCourse, isShowRecommend, scrollY, followAndUnFollow, action } = props

  const isOther = (item: KeyedRecord) => String(item.get('key')) !== contentId
  const dish = recipe.get('dish')
  const advertisements = recipe.get('advertisements')
  const recommended = recipe.get('recipe').filter(isOther)
  const ownRecipes = clientRecipe.get('data').filter(isOther)
  const category = recipe.get('classify').last()?.get('classifyName') ?? recipe.get('title')

  return [
    createSingleRowSection('info', <RecipeIntro {...{ recipe, visitNum, scrollY, followAndUnFollow }} />),
    createMaterialSection(props),
    createStepSection(recipe),
    createSingleRowSection('tip', <TipBlock recipe={recipe} />),
    createQuestionSection(props),
    createSingleRowSection(
      'randRecommend',
      isShowRecommend && <CourseSection title="课程推荐" courses={randRecommendCourse} onPress={trackCourse} />,
    ),
    createSingleRowSection(
      'dish',
      !dish.get('data').isEmpty() && (
        <SectionBox>
          <SectionTitle
            title="作业"
            moreTitle={dish.get('count') > 10 ? '查看更多' : undefined}
            moreLink={`/allDish/${contentId}`}
          />
          <DishStrip itemsData={dish.get('data')} onPress={(index) => action('likeDish', index)} style={styles.strip} />
        </SectionBox>
      ),
    ),
    createSingleRowSection(
      'video',
      !recommendCourse.isEmpty() && (
        <SectionBox>
          <SectionTitle title="相关视频" moreTitle="查看更多" moreLink="baike" />
          <RelatedVideos itemsData={recommendCourse} />
        </SectionBox>
      ),
    ),
    createSingleRowSection(
      'advertisements',
      advertisements && !advertisements.isEmpty() && <AdImageList itemsData={advertisements} style={styles.ads} />,
    ),
    createSingleRowSection(
      'classifyRecommend',
      !recipe.get('classifyRecommend').isEmpty() && (
        <SectionBox>
          <SectionTitle title="导购推荐" />
          <AdImageList itemsData={recipe.get('classifyRecommend')} style={styles.strip} />
        </SectionBox>
      ),
    ),
    createSingleRowSection(
      'recipe',
      isShowRecommend && !recommended.isEmpty() && (
        <SectionBox>
          <SectionTitle
            title="食谱推荐"
            moreTitle="查看更多"
            moreLink={`/search/recipe/${encodeURIComponent(category)}`}
          />
          <RecipeStrip itemsData={recommended} style={styles.strip} />
        </SectionBox>
      ),
    ),
    createSingleRowSection(
      'clienRecipe',
      !ownRecipes.isEmpty() && (
        <SectionBox>
          <SectionTitle title="作者食谱" moreTitle="查看更多" moreLink={`/client/${recipe.get('clientId')}`} />
          <RecipeStrip itemsData={ownRecipes} style={styles.strip} />
        </SectionBox>
      ),
    ),
    createSingleRowSection('ad', <AdSection data={adData} />),
  ]
}

const trackCourse = createCourseClickTracker('lesson_from_recipe')

const styles = StyleSheet.create({
  servings: { marginTop: rpx(24), marginBottom: rpx(12), marginHorizontal: rpx(30) },
  space: { height: rpx(30) },
  strip: { marginTop: rpx(24) },
  ads: { marginTop: rpx(80) },
})
