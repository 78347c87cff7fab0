import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import type { Immutable } from '@/core/util/immutable'
import { toStartOfText } from '@/platform/caret'
import type { MaterialItem } from '../recipe'
import { RowMoveBar, type RowMoves } from './RowMoveBar'

interface MaterialEntryRowProps {
  data: Immutable<MaterialItem>
  /** The author has just chosen the ingredient, and writes its amount next. */
  isAsked: boolean
  onChange(field: 'name' | 'weight', text: string): void
  onFocus(): void
  moves: RowMoves
}

/** The keyboard opens once the new row has its place. */
const FOCUS_DELAY = 250

/** An ingredient in the making. */
export function MaterialEntryRow({ data, isAsked, onChange, onFocus, moves }: MaterialEntryRowProps) {
  const weight = useRef<TextInput>(null)
  useEffect(() => {
    if (!isAsked) return
    const timer = setTimeout(() => {
      weight.current?.focus()
      // In front of the unit.
      toStartOfText(weight.current)
    }, FOCUS_DELAY)
    return () => clearTimeout(timer)
  }, [isAsked])

  return (
    <View style={styles.row}>
      <TextInput
        style={styles.field}
        value={data.get('name')}
        onChangeText={(text) => onChange('name', text)}
        onFocus={onFocus}
        placeholder="食材：如牛肉干"
        placeholderTextColor="#999"
      />
      <TextInput
        ref={weight}
        style={styles.field}
        value={data.get('weight')}
        onChangeText={(text) => onChange('weight', text)}
        onFocus={onFocus}
        keyboardType="numbers-and-punctuation"
        placeholder="用量：如1g"
        placeholderTextColor="#999"
      />
      <RowMoveBar {...moves} style={styles.moves} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: 44,
    paddingLeft: 15,
    paddingRight: 45,
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
  },
  field: { flex: 1, minWidth: 0, padding: 0, fontSize: 16, color: colors.black31 },
  moves: { top: 4 },
})
