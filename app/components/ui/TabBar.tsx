import { Children, type ReactElement, type ReactNode, type Ref, useEffect, useRef, useState } from 'react'
import {
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { ScaleImage, type ScaleImageProps } from '@/core/image/ScaleImage'
import { Badge } from '@/core/style/Badge'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { supportsNativeDriver } from '@/platform/nativeDriver'

export interface TabBarItem {
  /** Text of the tab. Must be unique within the bar. */
  tabLabel: string
  /** Image to the left of the label. */
  image?: ScaleImageProps['image']
  /** Called when this tab is pressed, before the `onPress` and `onIndexChange` of the bar. */
  onPress?: (index: number) => void
  /** If this is false or returns false, presses on the tab are ignored. */
  canTouch?: boolean | (() => boolean)
  /** Number in the badge next to the label. */
  badage?: number
}

interface TabBarProps {
  itemsData?: readonly TabBarItem[]
  /** An alternative to `itemsData`: elements whose props are `TabBarItem`s. */
  children?: ReactNode
  /** Set this if the parent keeps the selected index. Otherwise, the bar keeps it. */
  selectedIndex?: number
  defaultIndex?: number
  onPress?: (index: number) => void
  /**
   * Called when a tab is pressed, and also on mount with the initial index. Use `onPress` if the page already loads the
   * initial tab itself.
   */
  onIndexChange?: (index: number) => void
  /** Total width of all tabs. */
  tabWidth?: number
  lineWidth?: number
  lineColor?: string
  fontSize?: number
  /** Color of the selected label. */
  textColor?: string
  /** If set to any color, the labels of unselected tabs are black instead of gray. */
  tabLabelColor?: string
  textStyle?: StyleProp<TextStyle>
  selectedTextStyle?: StyleProp<TextStyle>
  /** If set to any number, there are vertical lines between the tabs. */
  padding?: number
  style?: StyleProp<ViewStyle>
  /** Style of the row of tabs. */
  contentContainerStyle?: StyleProp<ViewStyle>
  ref?: Ref<View>
}

const SLIDE_DURATION_MS = 200

/** A row of tabs of equal width. A short line slides to the selected tab. */
export function TabBar({
  children,
  itemsData = Children.toArray(children).map((child) => (child as ReactElement<TabBarItem>).props),
  selectedIndex,
  defaultIndex,
  onPress,
  onIndexChange,
  tabWidth = common.size.width,
  lineWidth = 20,
  lineColor = colors.accent,
  fontSize = 14,
  textColor = '#000',
  tabLabelColor,
  textStyle,
  selectedTextStyle,
  padding,
  style,
  contentContainerStyle,
  ref,
}: TabBarProps) {
  const [firstIndex] = useState(defaultIndex || selectedIndex || 0)
  const [ownIndex, setOwnIndex] = useState(firstIndex)
  const selected = selectedIndex ?? ownIndex
  const line = useRef(new Animated.Value(firstIndex)).current
  const lineStep = tabWidth / itemsData.length

  // biome-ignore lint/correctness/useExhaustiveDependencies: only on mount
  useEffect(() => {
    onIndexChange?.(firstIndex)
  }, [])
  useEffect(() => {
    const slide = {
      toValue: selected,
      duration: SLIDE_DURATION_MS,
      easing: Easing.linear,
      useNativeDriver: supportsNativeDriver,
    }
    Animated.timing(line, slide).start()
  }, [line, selected])

  const press = ({ canTouch, onPress: onTabPress }: TabBarItem, index: number) => {
    if ((typeof canTouch === 'function' ? canTouch() : canTouch) === false) return
    onTabPress?.(index)
    setOwnIndex(index)
    onPress?.(index)
    onIndexChange?.(index)
  }

  return (
    <View ref={ref} style={[styles.container, style]}>
      <View style={[styles.row, { width: tabWidth }, contentContainerStyle]}>
        {itemsData.map((tab, index) => (
          <TouchableOpacity
            key={tab.tabLabel}
            accessibilityRole="tab"
            aria-selected={index === selected}
            style={styles.tab}
            onPress={() => press(tab, index)}
          >
            {tab.image && <ScaleImage image={tab.image} width={50} scale={1} />}
            <View style={[styles.label, !!tab.image && styles.besideImage]}>
              <Text
                numberOfLines={1}
                style={[
                  { fontSize, color: tabLabelColor ? '#000' : '#999' },
                  index === selected && { color: textColor },
                  textStyle,
                  index === selected && selectedTextStyle,
                ]}
              >
                {tab.tabLabel}
              </Text>
              <Badge number={tab.badage} style={styles.badge} />
            </View>
            {padding !== undefined && <View style={styles.divider} />}
          </TouchableOpacity>
        ))}
        <Animated.View
          style={[styles.line, { width: lineStep, transform: [{ translateX: Animated.multiply(line, lineStep) }] }]}
        >
          <View style={[styles.bar, { width: lineWidth, backgroundColor: lineColor }]} />
        </Animated.View>
      </View>
    </View>
  )
}

const HEIGHT = 40

const styles = StyleSheet.create({
  container: {
    // `flexGrow` makes the bar fill the width of a row. The fixed height keeps it from growing taller in a column.
    flexGrow: 1,
    flexShrink: 1,
    minHeight: HEIGHT,
    maxHeight: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: { flexDirection: 'row', height: HEIGHT, backgroundColor: '#fff' },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  besideImage: { marginLeft: 15 },
  label: { flexShrink: 1 },
  /** At the top right corner of the label. */
  badge: { top: -6, left: '100%' },
  divider: { position: 'absolute', right: 0, top: 10, width: 1, height: 30, backgroundColor: '#D8D8D8' },
  line: { position: 'absolute', left: 0, bottom: 5, height: 2, alignItems: 'center' },
  bar: { height: 3, borderRadius: 1.5 },
})
