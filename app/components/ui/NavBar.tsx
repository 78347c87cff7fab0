import type { ImageProps } from 'expo-image'
import type { ReactNode } from 'react'
import {
  type GestureResponderEvent,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { Badge } from '@/core/style/Badge'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

export interface NavBarButton {
  /** Shows the back icon, unless `source` is set. */
  type?: 'back'
  source?: ImageProps['source']
  /** The text of a button without an icon; otherwise the icon's label for screen readers. */
  title?: string
  /**
   * Defaults to going back one page. If this returns a promise, the button is dimmed and ignores taps until the promise
   * settles.
   */
  onPress?: (event: GestureResponderEvent) => unknown
  badge?: number
  style?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ImageStyle>
  titleStyle?: StyleProp<TextStyle>
}

type Slot = NavBarButton | (() => ReactNode)

export interface NavBarProps {
  title?: string | (() => ReactNode)
  left?: Slot
  right?: Slot
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
}

export function NavBar({ title, left, right, style, titleStyle }: NavBarProps) {
  // Without these margins, the title would be centered between the buttons, and not in the bar.
  const excessWidth = getSlotWidth(right) - getSlotWidth(left)
  const centeredStyle = { marginLeft: Math.max(0, excessWidth), marginRight: Math.max(0, -excessWidth) }
  return (
    <View style={[styles.bar, { paddingTop: common.topBarHeight }, style]}>
      {renderSlot(left)}
      {typeof title === 'function' ? title() : <NavBarTitle text={title} style={[centeredStyle, titleStyle]} />}
      {renderSlot(right)}
    </View>
  )
}

function NavBarTitle({ text, style }: { text?: string; style: StyleProp<TextStyle> }) {
  if (!text) return <View style={styles.space} />
  return (
    <Text numberOfLines={1} style={[styles.title, style]}>
      {text}
    </Text>
  )
}

/** Returns the width of a slot. Custom elements count as one icon: their width isn't known before they are rendered. */
function getSlotWidth(slot?: Slot) {
  const text = slot && typeof slot !== 'function' && !slot.source && !slot.type && slot.title
  return (text ? text.length * BUTTON_FONT_SIZE : ICON_SIZE) + 2 * BUTTON_PADDING
}

function renderSlot(slot?: Slot) {
  if (!slot) return <View style={styles.noButton} />
  return typeof slot === 'function' ? slot() : <Button {...slot} />
}

function Button({ type, source, title, onPress, badge, style, imageStyle, titleStyle }: NavBarButton) {
  const [press, isWaiting] = useOneAtATime(onPress ?? (() => void page.back()))
  const icon = source ?? (type === 'back' ? images.navigation.back : undefined)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title ?? (type === 'back' ? '返回' : undefined)}
      accessibilityState={{ busy: isWaiting }}
      style={[styles.button, style, isWaiting && styles.waiting]}
      onPress={press}
    >
      {icon ? (
        <SignedImage source={icon} style={[styles.icon, imageStyle]} contentFit="contain" />
      ) : (
        <Text style={[styles.buttonTitle, titleStyle]}>{title}</Text>
      )}
      <Badge number={badge} style={styles.badge} />
    </TouchableOpacity>
  )
}

const BUTTON_HEIGHT = 44
const ICON_SIZE = 27
const BUTTON_PADDING = 15
const BUTTON_FONT_SIZE = 15

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: '#fff' },
  space: { flex: 1 },
  title: { flex: 1, textAlign: 'center', fontSize: 18, fontWeight: 'bold', color: colors.black31 },
  button: { height: BUTTON_HEIGHT, paddingHorizontal: BUTTON_PADDING, alignItems: 'center', justifyContent: 'center' },
  waiting: { opacity: 0.4 },
  /** Takes the space of a missing button, to keep the title centered. */
  noButton: { height: BUTTON_HEIGHT, width: ICON_SIZE + 2 * BUTTON_PADDING },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  buttonTitle: { fontSize: BUTTON_FONT_SIZE, color: colors.blackA },
  badge: { top: 6, left: 'auto', right: BUTTON_PADDING },
})
