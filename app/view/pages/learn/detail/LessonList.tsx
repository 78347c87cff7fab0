import { memo, type Ref, useEffect } from 'react'
import { Animated, type FlatList, StyleSheet, View } from 'react-native'
import { listProps } from '@/components/ui/ListView'
import { LongList } from '@/components/ui/LongList'
import { common } from '@/core/style/common'
import { isSeries } from '../courseOffer'
import { BUY_BAR_HEIGHT } from './BuyBar'
import { LessonHeader } from './LessonHeader'
import type { LessonProps } from './LessonScreen'
import { type LessonTab, LessonTabs } from './LessonTabs'
import { type LessonRow, lessonRows } from './lessonRows'

interface LessonListProps extends LessonProps {
  listRef: Ref<FlatList<LessonRow>>
  /** How far the page has scrolled. */
  scrollY: Animated.Value
  selectedKey: LessonTab
  onSelect(key: LessonTab): void
  /** Gets where the tabs end. */
  onMeasure(height: number): void
}

/** The content of the page. It draws again only when its data changes. */
export const LessonList = memo(function LessonList({
  listRef,
  scrollY,
  selectedKey,
  onSelect,
  onMeasure,
  ...props
}: LessonListProps) {
  // A list that is drawn anew begins at its top.
  useEffect(() => scrollY.setValue(0), [scrollY])
  const pages = {
    introduce: undefined,
    directory: listProps(props.allLesson),
    dish: listProps(props.goodDishs),
  }[selectedKey]

  return (
    <LongList
      listRef={listRef}
      style={styles.list}
      contentContainerStyle={styles.content}
      data={{ data: lessonRows[selectedKey](props), hasMore: pages?.hasMore, hasFailed: pages?.hasFailed }}
      keyExtractor={({ key }) => String(key)}
      renderItem={({ item }) => <>{item.element}</>}
      renderHeader={() => (
        // In a browser nothing has a height while another screen covers it.
        <View onLayout={({ nativeEvent }) => nativeEvent.layout.height && onMeasure(nativeEvent.layout.height)}>
          <LessonHeader {...props} />
          {isSeries(props.data) && <LessonTabs selectedKey={selectedKey} onSelect={onSelect} />}
        </View>
      )}
      onBottom={pages?.onBottom}
      bounces={false}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: false })}
      scrollEventThrottle={16}
    />
  )
})

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: BUY_BAR_HEIGHT + common.bottomSpace },
})
