import { StyleSheet } from 'react-native'
import { MenuCell } from '@/components/ui/MenuCell'
import type { ScaleImageProps } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

interface BindCellProps {
  image?: ScaleImageProps['image']
  title: string
  onPress(): void
  /** Whether the account is bound to this app, as text. By default, "not bound". */
  bindTitle?: string
}

export const BindCell = ({ bindTitle = '未绑定', ...cell }: BindCellProps) => (
  <MenuCell {...cell} content={<Text style={styles.text}>{bindTitle}</Text>} bottomBorder />
)

const styles = StyleSheet.create({ text: { fontSize: 14, color: common.color.lightgrayFontColor } })
