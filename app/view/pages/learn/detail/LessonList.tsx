import { memo, type Ref, useEffect } from 'react'
import { Animated, type FlatList, StyleSheet, View } from 'react-native'
import { listProps } from '@/components/ui/ListView'
import { LongList } from '@/components/ui/LongList'
import { useKeptState } from '@/core/framework/kept'
import { common } from '@/core/style/common'
import { isSeries } from '../courseOffer'
import { BUY_BAR_HEIGHT } from './BuyBar'
import { NOTICE_HEIGHT } from './FreePlaceNotice'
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
  /** How far the page scrolls until the tabs stay; nothing before that is known. */
  offset?: number
  /** Gets where the tabs end. */
  onMeasure(height: number): void
}

/** The content of the page. It draws again only when its data changes. */
export const LessonList = memo(function LessonList({
  listRef,
  scrollY,
  selectedKey,
  onSelect,
  offset,
  onMeasure,
  ...props
}: LessonListProps) {
  // A list that is drawn anew begins at its top.
  useEffect(() => scrollY.setValue(0), [scrollY])
  const [sized, setSized] = useKeptState<ReadonlySet<LessonRow['key']>>('sized rows', new Set())
  const onSized = (key: LessonRow['key']) =>
    setSized((others) => (others.has(key) ? others : new Set([...others, key])))
  const rows = lessonRows[selectedKey]({ ...props, onSized })
  // What stands below a text waits until that has its height, and needs not move away then.
  const loading = rows.findIndex(({ key, hasText }) => hasText && !sized.has(key))
  const pages = {
    introduce: undefined,
    directory: listProps(props.allLesson),
    dish: listProps(props.goodDishs),
  }[selectedKey]

  return (
    <LongList
      listRef={listRef}
      style={styles.list}
      // Tall enough for the tabs of a series to stay at the top, whatever stands below them.
      contentContainerStyle={[
        styles.content,
        isSeries(props.data) && { minHeight: common.size.height + (offset ?? 0) },
      ]}
      data={{
        data: loading < 0 ? rows : rows.slice(0, loading + 1),
        hasMore: pages?.hasMore,
        hasFailed: pages?.hasFailed,
      }}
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
  content: { paddingBottom: BUY_BAR_HEIGHT + NOTICE_HEIGHT },
})
