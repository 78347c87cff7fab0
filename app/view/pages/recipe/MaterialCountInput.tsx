import { useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { debounce } from '@/core/util/debounce'
import { useStable } from '@/core/util/useStable'
import { acceptsServings, MOST_SERVINGS } from './servings'

interface MaterialCountInputProps {
  /** The number of servings that the amounts on screen are for. */
  quantity: number | string
  unit: string
  /** Gets the new number once the reader has stopped changing it. Resolves when its amounts are on screen or refused. */
  changeQuantity(quantity: string): Promise<unknown>
  onFocus?(): void
  onBlur?(): void
  style?: StyleProp<ViewStyle>
}

const PAUSE = 1000

/** Chooses for how many servings the amounts of a recipe are shown. */
export function MaterialCountInput(props: MaterialCountInputProps) {
  const { quantity, unit, changeQuantity, onFocus, onBlur, style } = props
  /** What the reader has chosen, until its amounts are there or refused: then `quantity` is shown again. */
  const [chosen, setChosen] = useState<string>()
  const text = chosen ?? String(quantity || '')
  const release = (shown: string) => setChosen((held) => (held === shown ? undefined : held))

  const report = useStable(async () => {
    await changeQuantity(text)
    // An emptied field waits for the reader to type.
    if (text) release(text)
  })
  const [reportLater] = useState(() => debounce(report, PAUSE))

  const choose = (next: string) => {
    setChosen(next)
    if (next) reportLater()
  }
  const type = (typed: string) => {
    if (acceptsServings(typed)) choose(typed)
  }
  const step = (difference: number) => {
    const next = Number(text || quantity) + difference
    if (next >= 1 && next <= MOST_SERVINGS) choose(String(next))
  }

  return (
    <View style={[styles.row, style]}>
      <TouchableOpacity accessibilityLabel="减少份量" style={[styles.box, styles.left]} onPress={() => step(-1)}>
        <Text style={styles.sign}>－</Text>
      </TouchableOpacity>
      <TextInput
        accessibilityLabel="份量"
        style={[styles.box, styles.field]}
        value={text}
        onChangeText={type}
        onFocus={onFocus}
        onBlur={() => {
          release('')
          onBlur?.()
        }}
        keyboardType="numeric"
        underlineColorAndroid="transparent"
      />
      <TouchableOpacity accessibilityLabel="增加份量" style={[styles.box, styles.right]} onPress={() => step(1)}>
        <Text style={styles.sign}>＋</Text>
      </TouchableOpacity>
      <Text style={styles.unit}>（份量/{unit}）</Text>
      {chosen ? <ActivityIndicator size="small" color={colors.orangeA} /> : null}
    </View>
  )
}

const RADIUS = rpx(8)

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
  left: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  right: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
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
