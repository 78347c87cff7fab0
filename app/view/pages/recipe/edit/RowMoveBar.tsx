import { useState } from 'react'
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import type { RowKey } from '@/core/list/PageHelper'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { useStableCallback } from '@/core/util/useStableCallback'

export interface RowMoveBarProps {
  rowKey: RowKey
  isOpen: boolean
  /** Shows or hides the buttons to delete and move the row. */
  onToggle(key: RowKey): void
  onDelete(key: RowKey): void
  onUp(key: RowKey): void
  onDown(key: RowKey): void
}

/**
 * Lets the user open the `RowMoveBar` of one row at a time. Returns a function that creates the props of this component
 * for a row. The callbacks in these props never change, so that memoized rows don't re-render.
 */
export function useMoveBarProps(onDelete: (key: RowKey) => void, onMove: (key: RowKey, by: -1 | 1) => void) {
  const [openKey, setOpenKey] = useState<RowKey>()
  const callbacks = {
    onToggle: useStableCallback((key: RowKey) => setOpenKey(key === openKey ? undefined : key)),
    onDelete: useStableCallback(onDelete),
    onUp: useStableCallback((key: RowKey) => onMove(key, -1)),
    onDown: useStableCallback((key: RowKey) => onMove(key, 1)),
  }
  return (rowKey: RowKey): RowMoveBarProps => ({ rowKey, isOpen: rowKey === openKey, ...callbacks })
}

/** The "more" button of a row. It shows and hides a bar with buttons to delete the row or move it up or down. */
export const RowMoveBar = ({
  rowKey,
  isOpen,
  onToggle,
  onDelete,
  onUp,
  onDown,
  style,
}: RowMoveBarProps & { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    {isOpen && (
      <View style={styles.bar}>
        <MoveBarButton label="删除" icon={pictures.trashIcon} onPress={() => onDelete(rowKey)} />
        <View style={styles.line} />
        <MoveBarButton label="上调" icon={pictures.upIcon} onPress={() => onUp(rowKey)} />
        <View style={styles.line} />
        <MoveBarButton label="下调" icon={pictures.upIcon} isTurned onPress={() => onDown(rowKey)} />
      </View>
    )}
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="更多"
      style={styles.more}
      onPress={() => onToggle(rowKey)}
    >
      <SignedImage source={pictures.moreIcon} style={styles.moreIcon} tintColor="#999" />
    </TouchableOpacity>
  </View>
)

interface MoveBarButtonProps {
  label: string
  icon: number
  isTurned?: boolean
  onPress(): void
}

const MoveBarButton = ({ label, icon, isTurned, onPress }: MoveBarButtonProps) => (
  <TouchableOpacity accessibilityRole="button" accessibilityLabel={label} style={styles.choice} onPress={onPress}>
    <SignedImage source={icon} style={[styles.icon, isTurned && styles.turned]} tintColor="#fff" />
    <Text style={styles.label}>{label}</Text>
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  row: { position: 'absolute', right: 0, flexDirection: 'row', alignItems: 'center' },
  bar: { flexDirection: 'row', alignItems: 'center', height: 36, borderRadius: 4, backgroundColor: '#999' },
  line: { width: 1, height: 16, backgroundColor: '#fff' },
  choice: { width: 60, alignItems: 'center' },
  icon: { width: 19, height: 19 },
  turned: { transform: [{ rotate: '180deg' }] },
  label: { fontSize: 10, lineHeight: 12, color: '#fff' },
  more: { height: 36, paddingLeft: 6, paddingRight: 15, justifyContent: 'center' },
  moreIcon: { width: 24, height: 24 },
})
