import { useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { debounce } from '@/core/util/debounce'
import { useStableCallback } from '@/core/util/useStableCallback'
import { MAX_SERVINGS, validateServings } from './validateServings'

interface MaterialCountInputProps {
  /** Number of servings that the displayed amounts of the ingredients are for. */
  quantity: number
  unit: string
  /**
   * Called with the new number once the user has stopped changing it for a second. Resolves when the new amounts are
   * shown, or when loading them has failed.
   */
  changeQuantity(quantity: string): Promise<unknown>
  onFocus?(): void
  onBlur?(): void
  style?: StyleProp<ViewStyle>
}

const CHANGE_DEBOUNCE_MS = 1000

/**
 * A field with plus and minus buttons, to choose the number of servings. The amounts of the ingredients change with it.
 */
export function MaterialCountInput(props: MaterialCountInputProps) {
  const { quantity, unit, changeQuantity, onFocus, onBlur, style } = props
  /**
   * The number that the user has entered, until the amounts for it are loaded or loading has failed. If undefined, the
   * field shows `quantity`.
   */
  const [pendingText, setPendingText] = useState<string>()
  const text = pendingText ?? String(quantity || '')
  const clearPendingText = (shown: string) => setPendingText((held) => (held === shown ? undefined : held))

  const reportChange = useStableCallback(async () => {
    await changeQuantity(text)
    // If the user has cleared the field during the delay, leave it empty, so that they can type a new number.
    if (text) clearPendingText(text)
  })
  const [reportChangeLater] = useState(() => debounce(reportChange, CHANGE_DEBOUNCE_MS))

  const changeText = (next: string) => {
    setPendingText(next)
    if (next) reportChangeLater()
  }
  const handleTyping = (typed: string) => {
    if (validateServings(typed)) changeText(typed)
  }
  const changeBy = (difference: number) => {
    const next = Number(text || quantity) + difference
    if (next >= 1 && next <= MAX_SERVINGS) changeText(String(next))
  }

  return (
    <View style={[styles.row, style]}>
      <TouchableOpacity accessibilityLabel="减少份量" style={[styles.box, styles.left]} onPress={() => changeBy(-1)}>
        <Text style={styles.sign}>－</Text>
      </TouchableOpacity>
      <TextInput
        accessibilityLabel="份量"
        style={[styles.box, styles.field]}
        value={text}
        onChangeText={handleTyping}
        onFocus={onFocus}
        onBlur={() => {
          clearPendingText('')
          onBlur?.()
        }}
        keyboardType="numeric"
        underlineColorAndroid="transparent"
      />
      <TouchableOpacity accessibilityLabel="增加份量" style={[styles.box, styles.right]} onPress={() => changeBy(1)}>
        <Text style={styles.sign}>＋</Text>
      </TouchableOpacity>
      <Text style={styles.unit}>（份量/{unit}）</Text>
      {pendingText ? <ActivityIndicator size="small" color={colors.orangeA} /> : null}
    </View>
  )
}

const BORDER_RADIUS = rpx(8)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  box: {
    width: rpx(70),
    height: rpx(70),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1 / common.pixelRatio,
    borderColor: '#D8D8D8',
    backgroundColor: '#fff',
  },
  left: { borderTopLeftRadius: BORDER_RADIUS, borderBottomLeftRadius: BORDER_RADIUS },
  right: { borderTopRightRadius: BORDER_RADIUS, borderBottomRightRadius: BORDER_RADIUS },
  sign: { fontSize: rpx(32), color: colors.black31 },
  field: {
    width: rpx(90),
    padding: 0,
    borderLeftWidth: 0,
    borderRightWidth: 0,
    textAlign: 'center',
    fontSize: rpx(30),
    fontWeight: 'bold',
    color: colors.black31,
    outlineWidth: 0,
  },
  unit: { fontSize: rpx(28), color: '#999' },
})
