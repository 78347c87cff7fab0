import { List } from 'immutable'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WantLearnPrompt } from '@/components/content/WantLearnPrompt'
import { LongList } from '@/components/ui/LongList'
import { ScrollTabStrip } from '@/components/ui/ScrollTabStrip'
import { useKeptState } from '@/core/framework/kept'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { rec } from '@/core/util/immutable'
import { CourseGrid } from '../lists/CourseGrid'
import { trackCourse, UniversitySection } from './UniversitySection'
import type { UniversityTabController } from './UniversityTabController'

type UniversityProps = PageProps<UniversityTabController>

const GOOD = 'good'
/** Scrolled so far, the courses run below the strip. */
const SHADOW_OFFSET = 20

/** The front page of the school, and its courses by category. */
export function UniversityScreen({ universityData, category, categoryId, getList, action }: UniversityProps) {
  const [selectedKey, select] = useKeptState('category', categoryId ?? GOOD)
  const [showShadow, setShowShadow] = useState(false)
  const segments = List([rec<{ key: string | number; title: string }>({ key: GOOD, title: '精选' }), ...category])
  // The categories may still be on their way, or not have the one of the address.
  const selectedIndex = Math.max(
    0,
    segments.findIndex((segment) => String(segment.get('key')) === selectedKey),
  )

  useEffect(() => {
    setShowShadow(false)
    if (selectedKey !== GOOD) action('fetchList', selectedKey)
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
          onScroll={({ nativeEvent }) => setShowShadow(nativeEvent.contentOffset.y > SHADOW_OFFSET)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  /** Its shadow falls on the courses. */
  strip: { zIndex: 1 },
  prompt: { marginTop: rpx(30), borderTopWidth: rpx(20), borderTopColor: common.color.backgroundColor },
})
