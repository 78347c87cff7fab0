import { StyleSheet } from 'react-native'
import { MenuCell } from '@/components/ui/MenuCell'
import type { ScaleImageProps } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

interface BindCellProps {
  image?: ScaleImageProps['image']
  title: string
  onPress(): void
  /** Shown for a login that is bound. */
  bindTitle?: string
}

/** A login of another app, and whether it is bound. */
export const BindCell = ({ bindTitle = '未绑定', ...cell }: BindCellProps) => (
  <MenuCell {...cell} content={<Text style={styles.text}>{bindTitle}</Text>} bottomBorder />
)

const styles = StyleSheet.create({ text: { fontSize: 14, color: common.color.lightgrayFontColor } })
