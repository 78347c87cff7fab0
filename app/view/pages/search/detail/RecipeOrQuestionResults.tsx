import { useRef } from 'react'
import { AdSlot } from '@/components/content/AdSlot'
import { ListView, type ListViewHandle } from '@/components/ui/ListView'
import { isFirstPageSettled, LoadingCover } from '@/components/ui/LoadingCover'
import { getSearchListProps } from '@/components/ui/SearchPage'
import { TabBar } from '@/components/ui/TabBar'
import { rpx } from '@/core/style/rpx'
import { SearchItemCell } from '../SearchItemCell'
import { CourseSuggestions } from './CourseSuggestions'
import { ResultsFooter } from './ResultsFooter'
import type { SearchDetailProps } from './SearchDetailScreen'
import { RECIPES_TAB_INDEX } from './searchDetailModel'

const SORT_TABS = ['综合排序', '做过最多', '达人食谱'].map((tabLabel) => ({ tabLabel }))

/** Shows the results of a search for recipes or questions, below an ad and suggested courses. */
export function RecipeOrQuestionResults(props: SearchDetailProps) {
  const { index, recipeIndex, content, courses, isHeaderLoaded, recommendLessons, adData, searchNum, action } = props
  const list = useRef<ListViewHandle>(null)
  const isEmpty = content?.get('data').isEmpty() && !content.get('hasMore')

  const sort = (chosen: number) => {
    if (chosen !== recipeIndex) action('setRecipeIndex', chosen)
  }
  const header = (
    <>
      {adData && <AdSlot data={adData} />}
      {index === RECIPES_TAB_INDEX && recipeIndex === 0 && courses && (
        <CourseSuggestions courses={courses.get('data')} onCollapse={() => list.current?.scrollToTop()} />
      )}
    </>
  )
  return (
    <>
      {index === RECIPES_TAB_INDEX && (
        <TabBar itemsData={SORT_TABS} selectedIndex={recipeIndex} onIndexChange={sort} lineWidth={rpx(50)} />
      )}
      {content && (
        <LoadingCover
          key={`${searchNum} ${index} ${recipeIndex}`}
          isTopLoaded={isHeaderLoaded}
          isRestLoaded={isFirstPageSettled(content)}
        >
          {(isLate) => (
            <ListView
              {...getSearchListProps(content)}
              ref={list}
              cell={SearchItemCell}
              renderHeader={() => (isLate ? null : header)}
              renderFooter={() =>
                isEmpty && (
                  <ResultsFooter isEmpty courses={recommendLessons} fetch={() => action('fetchSearchRandomCourse')} />
                )
              }
            />
          )}
        </LoadingCover>
      )}
    </>
  )
}
