import { useRef } from 'react'
import { AdSlot } from '@/components/content/AdSlot'
import { FirstView } from '@/components/ui/FirstView'
import { ListView, type ListViewHandle } from '@/components/ui/ListView'
import { resultProps } from '@/components/ui/SearchPage'
import { TabBar } from '@/components/ui/TabBar'
import { rpx } from '@/core/style/rpx'
import { SearchItemCell } from '../SearchItemCell'
import { CourseSuggestions } from './CourseSuggestions'
import { ResultsEnd } from './ResultsEnd'
import type { SearchDetailProps } from './SearchDetailScreen'
import { RECIPES } from './searchDetailModel'

const SORTS = ['综合排序', '做过最多', '达人食谱'].map((tabLabel) => ({ tabLabel }))

/** The recipes or questions that a keyword finds. */
export function RecipeResults(props: SearchDetailProps) {
  const { index, recipeIndex, content, courses, isAboveKnown, recommendLessons, adData, searchNum, action } = props
  const list = useRef<ListViewHandle>(null)
  const hasRows = content?.get('data').isEmpty() === false
  const isEmpty = !hasRows && !content?.get('hasMore')

  const sort = (chosen: number) => {
    if (chosen !== recipeIndex) action('setRecipeIndex', chosen)
  }
  const header = (
    <>
      {adData && <AdSlot data={adData} />}
      {index === RECIPES && recipeIndex === 0 && courses && (
        <CourseSuggestions courses={courses.get('data')} onCollapse={() => list.current?.scrollToTop()} />
      )}
    </>
  )
  return (
    <>
      {index === RECIPES && (
        <TabBar itemsData={SORTS} selectedIndex={recipeIndex} onIndexChange={sort} lineWidth={rpx(50)} />
      )}
      {content && (
        <FirstView key={`${searchNum} ${index} ${recipeIndex}`} isReady={isAboveKnown} hasRest={hasRows}>
          {(isLate) => (
            <ListView
              {...resultProps(content)}
              ref={list}
              cell={SearchItemCell}
              renderHeader={() => (isLate ? null : header)}
              renderFooter={() =>
                isEmpty && (
                  <ResultsEnd isEmpty courses={recommendLessons} fetch={() => action('fetchSearchRandomCourse')} />
                )
              }
            />
          )}
        </FirstView>
      )}
    </>
  )
}
