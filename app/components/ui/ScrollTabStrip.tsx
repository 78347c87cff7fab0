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
import { useStable } from '@/core/util/useStable'

/** An immutable record. */
export interface ScrollTabItem {
  get(member: 'title'): string
  get(member: 'key'): string | number
}

interface ScrollTabStripProps {
  itemsData: List<ScrollTabItem>
  selectedIndex?: number
  /** The screen changes `selectedIndex`. */
  onPress?: (index: number) => void
  showShadow?: boolean
  style?: StyleProp<ViewStyle>
  /** The style of the scrolling list. */
  containerStyle?: StyleProp<ViewStyle>
  itemStyle?: StyleProp<ViewStyle>
  /** The style of the fade at the right edge, which shows that there is more. */
  gradientStyle?: StyleProp<ViewStyle>
}

const GROW_TIME = 100
/** So few tabs are all in view. */
const FEW = 3
const FADE = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.5)', '#fff'] as const
/** So near the end there is nothing more to hint at. */
const END = 20

/** Text tabs in a strip that scrolls sideways; the selected one grows and comes into view. */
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
  const hasOpened = useRef(false)
  const [isAtEnd, setAtEnd] = useState(false)
  const [preSelectedIndex, setPreSelectedIndex] = useState(-1)
  const count = itemsData.size

  const reveal = useStable((animated: boolean) => {
    const layout = layouts.current[selectedIndex]
    if (count <= FEW || !layout || !width.current) return
    const viewPosition = { [count - 1]: 1, [count - 2]: 0.75 }[selectedIndex] ?? 0.5
    strip.current?.scrollTo({ x: Math.max(0, layout.x - (width.current - layout.width) * viewPosition), animated })
    hasOpened.current = true
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the strip moves when the selection does
  useEffect(() => reveal(true), [selectedIndex, count])

  /** The strip opens with the selected tab in view, as soon as both have their places. */
  const open = () => {
    if (!hasOpened.current) reveal(false)
  }

  const press = (index: number) => {
    if (index !== selectedIndex) setPreSelectedIndex(selectedIndex)
    onPress?.(index)
  }

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    setAtEnd(layoutMeasurement.width + contentOffset.x > contentSize.width - END)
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
          open()
        }}
        scrollEventThrottle={16}
        onScroll={scroll}
      >
        {itemsData.map((item, index) => (
          <Tab
            key={`${item.get('key')}_${index}`}
            title={item.get('title')}
            isSelected={index === selectedIndex}
            restSize={index === preSelectedIndex ? 30 : 28}
            style={itemStyle}
            onPress={() => press(index)}
            onLayout={({ nativeEvent }) => {
              layouts.current[index] = nativeEvent.layout
              if (index === selectedIndex) open()
            }}
          />
        ))}
      </ScrollView>
      {!isAtEnd && (
        <LinearGradient
          colors={FADE}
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
  /** Of the title while another tab is selected: the one that the user comes from stays a little larger. */
  restSize: number
  style: StyleProp<ViewStyle>
  onPress: () => void
  onLayout(event: LayoutChangeEvent): void
}

function Tab({ title, isSelected, restSize, style, onPress, onLayout }: TabProps) {
  const growth = useRef(new Animated.Value(isSelected ? 1 : 0)).current
  useEffect(() => {
    // Sizes can't be animated natively.
    Animated.timing(growth, { toValue: isSelected ? 1 : 0, duration: GROW_TIME, useNativeDriver: false }).start()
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
        style={[styles.title, isSelected && styles.selectedTitle, { fontSize: grow(restSize, 34) }]}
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
