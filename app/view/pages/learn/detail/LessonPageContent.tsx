import { memo, type Ref, useEffect } from 'react'
import { Animated, type FlatList, StyleSheet, View } from 'react-native'
import { getListProps } from '@/components/ui/ListView'
import { LongList } from '@/components/ui/LongList'
import { usePreservedState } from '@/core/framework/preservedState'
import { common } from '@/core/style/common'
import { isSeries } from '../courseOffer'
import { BUY_BAR_HEIGHT } from './BuyBar'
import { INVITE_NOTICE_HEIGHT } from './InviteFriendsNotice'
import { LessonHeader } from './LessonHeader'
import type { SharedLessonProps } from './LessonScreen'
import { type LessonTabKey, LessonTabs } from './LessonTabs'
import { type LessonPageRow, rowFactoriesByTab } from './rowFactoriesByTab'

interface LessonPageContentProps extends SharedLessonProps {
  listRef: Ref<FlatList<LessonPageRow>>
  /** Receives the scroll offset of the list while the user scrolls. */
  scrollY: Animated.Value
  selectedKey: LessonTabKey
  onSelect(key: LessonTabKey): void
  /** Scroll offset at which the tabs begin to stick to the top; undefined until the header is measured. */
  offset?: number
  /** Called with the height of the header, including the tabs. */
  onMeasure(height: number): void
}

/**
 * The scrollable content of the course page. Memoized, so that state changes of the screen don't re-render the long
 * list.
 */
export const LessonPageContent = memo(function LessonPageContent({
  listRef,
  scrollY,
  selectedKey,
  onSelect,
  offset,
  onMeasure,
  ...props
}: LessonPageContentProps) {
  // The list is unmounted while several screens cover this one, to save memory. When it's mounted again, it starts at
  // the top, so reset `scrollY`, too.
  useEffect(() => scrollY.setValue(0), [scrollY])
  const [loadedRowKeys, setLoadedRowKeys] = usePreservedState<ReadonlySet<LessonPageRow['key']>>(
    'sized rows',
    new Set(),
  )
  const onSized = (key: LessonPageRow['key']) =>
    setLoadedRowKeys((others) => (others.has(key) ? others : new Set([...others, key])))
  const rows = rowFactoriesByTab[selectedKey]({ ...props, onSized })
  // Render only the rows up to the first one whose HTML is still loading. Otherwise, the rows below would jump down
  // once the height of the HTML is known.
  const firstLoadingIndex = rows.findIndex(({ key, hasHtml }) => hasHtml && !loadedRowKeys.has(key))
  const pages = {
    introduce: undefined,
    directory: getListProps(props.allLesson),
    dish: getListProps(props.goodDishs),
  }[selectedKey]

  return (
    <LongList
      listRef={listRef}
      style={styles.list}
      // Make the page of a series tall enough to scroll its tabs to the top, even if the selected tab has only a few
      // rows.
      contentContainerStyle={[
        styles.content,
        isSeries(props.data) && { minHeight: common.size.height + (offset ?? 0) },
      ]}
      data={{
        data: firstLoadingIndex < 0 ? rows : rows.slice(0, firstLoadingIndex + 1),
        hasMore: pages?.hasMore,
        hasFailed: pages?.hasFailed,
      }}
      keyExtractor={({ key }) => String(key)}
      renderItem={({ item }) => <>{item.element}</>}
      renderHeader={() => (
        // Ignore a height of 0: browsers report it while another screen covers this one.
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
  content: { paddingBottom: BUY_BAR_HEIGHT + INVITE_NOTICE_HEIGHT },
})
