import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import {
  Animated,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { TextInput } from '@/core/style/TextInput'
import { supportsNativeDriver } from '@/platform/nativeDriver'

export interface SearchInputBarProps {
  placeholder?: string
  /** Called with the text when the user presses the keyboard's search key. */
  onSend?: (text: string) => void
  onTextChange?: (text: string) => void
  /** Each time this changes, it replaces the typed text, unless the new value is empty. */
  value?: string
  defaultValue?: string
  autoFocus?: boolean
  style?: StyleProp<ViewStyle>
  searchImageStyle?: StyleProp<ImageStyle>
  textInputStyle?: StyleProp<TextStyle>
  ref?: Ref<Pick<TextInput, 'focus' | 'blur'>>
}

const CLEAR_BUTTON_ANIMATION_MS = 250

/**
 * A text field with a clear button. `SearchBar` is a button that only looks like a text field, and opens the search
 * page.
 */
export function SearchInputBar({
  placeholder = '搜索食谱/食材',
  onSend,
  onTextChange,
  value,
  defaultValue,
  autoFocus,
  style,
  searchImageStyle = styles.icon,
  textInputStyle = styles.input,
  ref,
}: SearchInputBarProps) {
  const input = useRef<TextInput>(null)
  const [text, setText] = useState(defaultValue || value || '')
  const [formerValue, setFormerValue] = useState(value)
  if (value !== formerValue) {
    setFormerValue(value)
    if (value) setText(value)
  }
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }))

  const hasText = text !== ''
  const scale = useRef(new Animated.Value(0)).current
  useEffect(() => {
    const show = {
      toValue: hasText ? 1 : 0,
      duration: CLEAR_BUTTON_ANIMATION_MS,
      useNativeDriver: supportsNativeDriver,
    }
    Animated.timing(scale, show).start()
  }, [scale, hasText])

  const change = (next: string) => {
    setText(next)
    onTextChange?.(next)
  }
  const clear = () => {
    change('')
    input.current?.focus()
  }

  return (
    <View style={[styles.bar, style]}>
      <SignedImage source={images.common.search} style={searchImageStyle} contentFit="contain" />
      <TextInput
        ref={input}
        value={text}
        onChangeText={change}
        onSubmitEditing={({ nativeEvent }) => onSend?.(nativeEvent.text)}
        placeholder={placeholder}
        placeholderTextColor="#949494"
        underlineColorAndroid="transparent"
        returnKeyType="search"
        returnKeyLabel="搜索"
        autoFocus={autoFocus}
        style={textInputStyle}
      />
      <TouchableOpacity
        accessibilityLabel="清空"
        disabled={!hasText}
        style={hasText ? undefined : styles.hidden}
        onPress={clear}
      >
        <Animated.View style={[styles.clear, { transform: [{ scale }] }]}>
          <SignedImage source={pictures.clearIcon} style={styles.icon} />
        </Animated.View>
      </TouchableOpacity>
    </View>
  )
}

const HEIGHT = 36

const styles = StyleSheet.create({
  /** `flex` makes the field fill the width of a row. The fixed height keeps it from growing taller in a column. */
  bar: {
    flex: 1,
    minHeight: HEIGHT,
    maxHeight: HEIGHT,
    paddingLeft: 10,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: '#F0F0EF',
  },
  icon: { width: 16, height: 16, tintColor: '#949494' },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    paddingLeft: 7,
    fontSize: 15,
    color: colors.blackA,
    textAlignVertical: 'center',
    outlineWidth: 0,
  },
  /** The hidden clear button takes no space, so that the placeholder can use the full width. */
  hidden: { position: 'absolute', right: 0, pointerEvents: 'none' },
  clear: { width: HEIGHT, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
})
