import { List } from 'immutable'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WantLearnPrompt } from '@/components/content/WantLearnPrompt'
import { LongList } from '@/components/ui/LongList'
import { ScrollTabStrip } from '@/components/ui/ScrollTabStrip'
import { usePreservedState } from '@/core/framework/preservedState'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { createRecord } from '@/core/util/immutable'
import { CourseGrid } from '../lists/CourseGrid'
import { trackCourse, UniversitySection } from './UniversitySection'
import type { UniversityTabController } from './UniversityTabController'

type UniversityProps = PageProps<UniversityTabController>

const FEATURED_TAB_KEY = 'good'
/** Scroll offset of the courses at which the tab strip gets a shadow. */
const SHADOW_SCROLL_THRESHOLD = 20

/** Start page of the school, with a tab for each category of courses. */
export function UniversityScreen({ universityData, category, categoryId, getList, action }: UniversityProps) {
  const [selectedKey, select] = usePreservedState('category', categoryId ?? FEATURED_TAB_KEY)
  const [showShadow, setShowShadow] = useState(false)
  const segments = List([
    createRecord<{ key: string | number; title: string }>({ key: FEATURED_TAB_KEY, title: '精选' }),
    ...category,
  ])
  // Select the first tab if the categories aren't loaded yet, or if the category in the URL doesn't exist.
  const selectedIndex = Math.max(
    0,
    segments.findIndex((segment) => String(segment.get('key')) === selectedKey),
  )

  useEffect(() => {
    setShowShadow(false)
    if (selectedKey !== FEATURED_TAB_KEY) action('fetchList', selectedKey)
  }, [selectedKey, action])

  return (
    <View style={styles.page}>
      <ScrollTabStrip
        itemsData={segments}
        selectedIndex={selectedIndex}
        onPress={(index) => select(String(segments.get(index)?.get('key')))}
        showShadow={showShadow}
        style={styles.strip}
      />
      {selectedIndex === 0 ? (
        <LongList
          data={{ data: universityData.toArray() }}
          keyExtractor={(block) => String(block.get('key'))}
          renderItem={({ item }) => <UniversitySection block={item} />}
          renderFooter={() => <WantLearnPrompt style={styles.prompt} />}
        />
      ) : (
        <CourseGrid
          key={selectedKey}
          courses={getList(selectedKey)}
          onPress={trackCourse}
          onScroll={({ nativeEvent }) => setShowShadow(nativeEvent.contentOffset.y > SHADOW_SCROLL_THRESHOLD)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  /** Above the list, so that the shadow of the strip is visible on the courses. */
  strip: { zIndex: 1 },
  prompt: { marginTop: rpx(30), borderTopWidth: rpx(20), borderTopColor: common.color.backgroundColor },
})
