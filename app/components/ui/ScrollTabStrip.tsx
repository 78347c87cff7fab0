import { LinearGradient } from 'expo-linear-gradient'
import type { List } from 'immutable'
import { useEffect, useRef, useState } from 'react'
import {
  Animated,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { useStableCallback } from '@/core/util/useStableCallback'

/** A tab. Any Immutable.js record with these fields can be used. */
export interface ScrollTabItem {
  get(member: 'title'): string
  get(member: 'key'): string | number
}

interface ScrollTabStripProps {
  itemsData: List<ScrollTabItem>
  selectedIndex?: number
  /** Called when a tab is pressed. The parent must then update `selectedIndex`. */
  onPress?: (index: number) => void
  showShadow?: boolean
  style?: StyleProp<ViewStyle>
  /** Style of the scroll view that contains the tabs. */
  containerStyle?: StyleProp<ViewStyle>
  itemStyle?: StyleProp<ViewStyle>
  /** Style of the gradient at the right edge, which hints that there are more tabs. */
  gradientStyle?: StyleProp<ViewStyle>
}

const TAB_GROW_DURATION_MS = 100
/** With this many tabs or fewer, the strip never scrolls to the selected tab, because all of them fit on the screen. */
const MAX_FIXED_TABS = 3
const EDGE_GRADIENT_COLORS = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.5)', '#fff'] as const
/** The gradient is hidden when the end of the tabs is closer than this to the right edge. */
const HIDE_GRADIENT_DISTANCE = 20

/** A row of text tabs that scrolls horizontally. The selected tab is larger and is scrolled into view. */
export function ScrollTabStrip({
  itemsData,
  selectedIndex = 0,
  onPress,
  showShadow,
  style,
  containerStyle,
  itemStyle,
  gradientStyle,
}: ScrollTabStripProps) {
  const strip = useRef<ScrollView>(null)
  const width = useRef(0)
  const layouts = useRef<LayoutRectangle[]>([])
  const hasScrolledToTab = useRef(false)
  const [isAtEnd, setAtEnd] = useState(false)
  const [preSelectedIndex, setPreSelectedIndex] = useState(-1)
  const count = itemsData.size

  const scrollToSelectedTab = useStableCallback((animated: boolean) => {
    const layout = layouts.current[selectedIndex]
    if (count <= MAX_FIXED_TABS || !layout || !width.current) return
    const viewPosition = { [count - 1]: 1, [count - 2]: 0.75 }[selectedIndex] ?? 0.5
    strip.current?.scrollTo({ x: Math.max(0, layout.x - (width.current - layout.width) * viewPosition), animated })
    hasScrolledToTab.current = true
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls only when the selection changes
  useEffect(() => scrollToSelectedTab(true), [selectedIndex, count])

  /** Called when the scroll view or the selected tab is laid out. Scrolls to the tab that is selected at first. */
  const scrollToInitialTab = () => {
    if (!hasScrolledToTab.current) scrollToSelectedTab(false)
  }

  const press = (index: number) => {
    if (index !== selectedIndex) setPreSelectedIndex(selectedIndex)
    onPress?.(index)
  }

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    setAtEnd(layoutMeasurement.width + contentOffset.x > contentSize.width - HIDE_GRADIENT_DISTANCE)
  }

  return (
    <View style={[showShadow && styles.shadow, style]}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[styles.list, containerStyle]}
        contentContainerStyle={styles.content}
        onLayout={({ nativeEvent }) => {
          width.current = nativeEvent.layout.width
          scrollToInitialTab()
        }}
        scrollEventThrottle={16}
        onScroll={scroll}
      >
        {itemsData.map((item, index) => (
          <Tab
            key={`${item.get('key')}_${index}`}
            title={item.get('title')}
            isSelected={index === selectedIndex}
            unselectedFontSize={index === preSelectedIndex ? 30 : 28}
            style={itemStyle}
            onPress={() => press(index)}
            onLayout={({ nativeEvent }) => {
              layouts.current[index] = nativeEvent.layout
              if (index === selectedIndex) scrollToInitialTab()
            }}
          />
        ))}
      </ScrollView>
      {!isAtEnd && (
        <LinearGradient
          colors={EDGE_GRADIENT_COLORS}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          pointerEvents="none"
          style={[styles.fade, gradientStyle]}
        />
      )}
    </View>
  )
}

interface TabProps {
  title: string
  isSelected: boolean
  /** Font size while the tab isn't selected. The previously selected tab stays slightly larger than the others. */
  unselectedFontSize: number
  style: StyleProp<ViewStyle>
  onPress: () => void
  onLayout(event: LayoutChangeEvent): void
}

function Tab({ title, isSelected, unselectedFontSize, style, onPress, onLayout }: TabProps) {
  const growth = useRef(new Animated.Value(isSelected ? 1 : 0)).current
  useEffect(() => {
    // The native driver doesn't support font size and width.
    Animated.timing(growth, {
      toValue: isSelected ? 1 : 0,
      duration: TAB_GROW_DURATION_MS,
      useNativeDriver: false,
    }).start()
  }, [growth, isSelected])
  const grow = (from: number, to: number) =>
    growth.interpolate({ inputRange: [0, 1], outputRange: [rpx(from), rpx(to)] })

  return (
    <Pressable
      role="tab"
      aria-selected={isSelected}
      style={[styles.tab, isSelected && styles.selectedTab, style]}
      onPress={onPress}
      onLayout={onLayout}
    >
      <Animated.Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.title, isSelected && styles.selectedTitle, { fontSize: grow(unselectedFontSize, 34) }]}
      >
        {title}
      </Animated.Text>
      <Animated.View style={[styles.line, { width: grow(0, 24) }]} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  shadow: { boxShadow: '0 2px 4px rgba(0, 0, 0, 0.05)' },
  list: { flexGrow: 0, flexShrink: 0, height: rpx(88), backgroundColor: '#fff' },
  content: { paddingHorizontal: rpx(16) },
  tab: { height: rpx(76), marginTop: rpx(6), paddingHorizontal: rpx(20), justifyContent: 'center' },
  selectedTab: { backgroundColor: '#fff' },
  title: { textAlign: 'center', fontWeight: '300', color: colors.black31 },
  selectedTitle: { fontWeight: 'bold' },
  line: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    height: rpx(6),
    borderRadius: rpx(6),
    backgroundColor: colors.accent,
  },
  fade: { position: 'absolute', top: 0, right: 0, width: rpx(40), height: rpx(88) },
})
