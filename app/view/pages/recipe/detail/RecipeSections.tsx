import { memo, type ReactNode, useEffect } from 'react'
import { Animated, SectionList, StyleSheet, View, type ViewToken } from 'react-native'
import { CourseStrip } from '@/components/content/CourseStrip'
import { QuestionCell } from '@/components/content/QuestionCell'
import { trackLesson } from '@/components/content/trackLesson'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { analyseModule } from '@/core/errors/analyseModule'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { useStable } from '@/core/util/useStable'
import { AdImageList } from '../AdImageList'
import { DishStrip } from '../DishStrip'
import { MaterialCountInput } from '../MaterialCountInput'
import { MaterialRow } from '../MaterialRow'
import { RecipeStepItem } from '../RecipeStepItem'
import { RecipeStrip } from '../RecipeStrip'
import { CoverBlock } from './CoverBlock'
import { QuestionHeader } from './QuestionHeader'
import type { RecipePageProps } from './RecipeScreen'
import { RelatedVideos } from './RelatedVideos'
import { SectionBox } from './SectionBox'
import { TipBlock } from './TipBlock'

interface Row {
  key: RowKey
  element: ReactNode
}

interface Section {
  key: string
  header?: ReactNode
  data: Row[]
}

/** A section of one row. It has the section's key, and draws nothing when there is nothing to show. */
const single = (key: string, element: ReactNode): Section => ({ key, data: [{ key, element }] })

/** What follows the steps. Once any of it is in view, the author is offered at the top. */
const AFTER_STEPS: RowKey[] = [
  'tip',
  'question',
  'dish',
  'video',
  'advertisements',
  'classifyRecommend',
  'recipe',
  'clienRecipe',
  'ad',
]

/** The first screen is drawn at once, the rest after it in one go: who scrolls right away finds no end half-way. */
const FIRST_ROWS = 5
const REMAINING_ROWS = 50

interface RecipeSectionsProps extends RecipePageProps {
  /** Gets how far the page has scrolled. */
  scrollY: Animated.Value
  isShowRecommend: boolean
  followAndUnFollow(): void
  onFocusInput(isFocused: boolean): void
  onPassSteps(isPast: boolean): void
}

/** The recipe from its cover to what else there is to bake. It draws again only when its data changes. */
export const RecipeSections = memo(function RecipeSections(props: RecipeSectionsProps) {
  const { recipeData: recipe, contentId, visitNum, questionData, clientRecipe, recommendCourse } = props
  const { randRecommendCourse, isShowRecommend, scrollY, followAndUnFollow, onFocusInput, onPassSteps, action } = props

  // A list that is drawn anew begins at its top.
  useEffect(() => scrollY.setValue(0), [scrollY])

  const changeQuantity = (count: string) => {
    analyseModule.trackEventWithMap('click_recipe_quantity', {})
    return action('changeQuantity', count)
  }
  const showStepViewer = (index: number) => page.go(`/recipe/${recipe.get('contentId')}/step?stepNum=${index}`)
  const reportVisible = useStable(({ viewableItems }: { viewableItems: ViewToken[] }) =>
    onPassSteps(viewableItems.some(({ key }) => AFTER_STEPS.includes(key))),
  )

  const others = <Item extends { get(member: 'key'): RowKey }>(item: Item) => String(item.get('key')) !== contentId
  const answers = questionData.get('data')
  const dish = recipe.get('dish')
  const advertisements = recipe.get('advertisements')
  const recommended = recipe.get('recipe').filter(others)
  const ownRecipes = clientRecipe.get('data').filter(others)
  const category = recipe.get('classify').last()?.get('classifyName') ?? recipe.get('title')

  const sections: Section[] = [
    single('info', <CoverBlock {...{ recipe, visitNum, scrollY, followAndUnFollow }} />),
    {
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
      data: recipe
        .get('material')
        .map((material) => ({
          key: material.get('key'),
          element: <MaterialRow name={material.get('name')} weight={material.get('weight')} />,
        }))
        .toArray(),
    },
    {
      key: 'step',
      header: <View style={styles.space} />,
      data: recipe
        .get('step')
        .map((step, index) => ({
          key: step.get('key'),
          element: (
            <RecipeStepItem
              stepNum={index + 1}
              image={step.get('image')}
              text={step.get('text')}
              onPress={() => showStepViewer(index)}
              onPressFollow={index === 0 ? () => showStepViewer(0) : undefined}
            />
          ),
        }))
        .toArray(),
    },
    single('tip', <TipBlock recipe={recipe} />),
    {
      key: 'question',
      header: <QuestionHeader recipe={recipe} hasAnswers={!answers.isEmpty()} />,
      data: answers
        .map((answer, index) => ({
          key: answer.get('key'),
          element: (
            <QuestionCell
              data={answer}
              index={index}
              clientId={recipe.get('clientId')}
              like={() => action('likeQuestion', index)}
              reward={() => action('rewardQuestion', index)}
            />
          ),
        }))
        .toArray(),
    },
    single(
      'randRecommend',
      isShowRecommend && !randRecommendCourse.isEmpty() && (
        <SectionBox>
          <SectionTitle title="课程推荐" moreTitle="查看全部" moreLink="/university" />
          <CourseStrip
            itemsData={randRecommendCourse}
            maxCount={0}
            onPress={trackCourse}
            style={styles.strip}
            contentContainerStyle={styles.courses}
          />
        </SectionBox>
      ),
    ),
    single(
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
    single(
      'video',
      !recommendCourse.isEmpty() && (
        <SectionBox>
          <SectionTitle title="相关视频" moreTitle="查看更多" moreLink="baike" />
          <RelatedVideos itemsData={recommendCourse} />
        </SectionBox>
      ),
    ),
    single(
      'advertisements',
      advertisements && !advertisements.isEmpty() && <AdImageList itemsData={advertisements} style={styles.ads} />,
    ),
    single(
      'classifyRecommend',
      !recipe.get('classifyRecommend').isEmpty() && (
        <SectionBox>
          <SectionTitle title="导购推荐" />
          <AdImageList itemsData={recipe.get('classifyRecommend')} style={styles.strip} />
        </SectionBox>
      ),
    ),
    single(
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
    single(
      'clienRecipe',
      !ownRecipes.isEmpty() && (
        <SectionBox>
          <SectionTitle title="作者食谱" moreTitle="查看更多" moreLink={`/client/${recipe.get('clientId')}`} />
          <RecipeStrip itemsData={ownRecipes} style={styles.strip} />
        </SectionBox>
      ),
    ),
  ]

  return (
    <SectionList
      style={styles.list}
      sections={sections}
      keyExtractor={(row) => String(row.key)}
      renderItem={({ item }) => <>{item.element}</>}
      renderSectionHeader={({ section }) => <>{section.header}</>}
      initialNumToRender={FIRST_ROWS}
      maxToRenderPerBatch={REMAINING_ROWS}
      removeClippedSubviews
      stickySectionHeadersEnabled={false}
      bounces={false}
      showsVerticalScrollIndicator={false}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: false })}
      scrollEventThrottle={16}
      onViewableItemsChanged={reportVisible}
    />
  )
})

const trackCourse = trackLesson('lesson_from_recipe')

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: '#fff' },
  servings: { marginTop: rpx(24), marginBottom: rpx(12), marginHorizontal: rpx(30) },
  space: { height: rpx(30) },
  strip: { marginTop: rpx(24) },
  courses: { paddingHorizontal: rpx(19) },
  ads: { marginTop: rpx(80) },
})
