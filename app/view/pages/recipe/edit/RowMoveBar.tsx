import { useState } from 'react'
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import type { RowKey } from '@/core/list/PageHelper'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

export interface RowMoveBarProps {
  isOpen: boolean
  /** Shows or hides the buttons to delete and move the row. */
  onToggle(): void
  onDelete(): void
  onUp(): void
  onDown(): void
}

/**
 * Remembers which row has an open bar. Opening the bar of another row closes it. Returns a function that creates the
 * props `isOpen` and `onToggle` for the bar of a row.
 */
export function useMoveBarState() {
  const [openKey, setOpenKey] = useState<RowKey>()
  return (key: RowKey) => ({
    isOpen: key === openKey,
    onToggle: () => setOpenKey(key === openKey ? undefined : key),
  })
}

/** The "more" button of a row. It shows and hides a bar with buttons to delete the row or move it up or down. */
export const RowMoveBar = ({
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
        <MoveBarButton label="删除" icon={pictures.trashIcon} onPress={onDelete} />
        <View style={styles.line} />
        <MoveBarButton label="上调" icon={pictures.upIcon} onPress={onUp} />
        <View style={styles.line} />
        <MoveBarButton label="下调" icon={pictures.upIcon} isTurned onPress={onDown} />
      </View>
    )}
    <TouchableOpacity accessibilityRole="button" accessibilityLabel="更多" style={styles.more} onPress={onToggle}>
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
