import { memo, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RowKey } from '@/core/list/PageHelper'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import type { Immutable } from '@/core/util/immutable'
import { moveCaretToStart } from '@/platform/caret'
import type { MaterialItem } from '../recipe'
import { RowMoveBar, type RowMoveBarProps } from './RowMoveBar'

interface MaterialEntryRowProps extends RowMoveBarProps {
  data: Immutable<MaterialItem>
  /** Whether to focus the amount field, because the user has just chosen this ingredient from the suggestions. */
  shouldFocusAmount: boolean
  onChange(key: RowKey, field: 'name' | 'weight', text: string): void
  onFocus(key: RowKey): void
}

/** Delay before a new row gets the focus, so that the keyboard opens only when the row is at its final position. */
const FOCUS_DELAY_MS = 250

/** Memoized, so that typing in one row doesn't re-render the others. */
export const MaterialEntryRow = memo(function MaterialEntryRow(props: MaterialEntryRowProps) {
  const { data, shouldFocusAmount, onChange, onFocus, ...moveBarProps } = props
  const key = data.get('key')
  const weight = useRef<TextInput>(null)
  useEffect(() => {
    if (!shouldFocusAmount) return
    const timer = setTimeout(() => {
      weight.current?.focus()
      // Put the cursor in front of the unit, which is already filled in.
      moveCaretToStart(weight.current)
    }, FOCUS_DELAY_MS)
    return () => clearTimeout(timer)
  }, [shouldFocusAmount])

  return (
    <View style={styles.row}>
      <TextInput
        style={styles.field}
        value={data.get('name')}
        onChangeText={(text) => onChange(key, 'name', text)}
        onFocus={() => onFocus(key)}
        placeholder="食材：如牛肉干"
        placeholderTextColor="#999"
      />
      <TextInput
        ref={weight}
        style={styles.field}
        value={data.get('weight')}
        onChangeText={(text) => onChange(key, 'weight', text)}
        onFocus={() => onFocus(key)}
        keyboardType="numbers-and-punctuation"
        placeholder="用量：如1g"
        placeholderTextColor="#999"
      />
      <RowMoveBar {...moveBarProps} style={styles.moves} />
    </View>
  )
})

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
