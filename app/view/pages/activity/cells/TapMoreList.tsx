import type { List } from 'immutable'
import type { ComponentType } from 'react'
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'

interface TapMoreListProps<CellProps> {
  itemsData: List<ImmutableActivityEntry>
  hasMore?: boolean
  cell: ComponentType<ListCellProps<ImmutableActivityEntry> & CellProps>
  cellProps: CellProps
  onBottom?(): unknown
  style?: StyleProp<ViewStyle>
}

/** List for the header of another list: it doesn't scroll by itself, and has a button that loads more rows. */
export const TapMoreList = <CellProps extends object>(props: TapMoreListProps<CellProps>) => (
  <>
    <View style={props.style}>
      {props.itemsData.map((row, index) => (
        <props.cell key={row.get('key')} {...props.cellProps} data={row} index={index} action={undefined} />
      ))}
    </View>
    {props.hasMore && (
      <TouchableOpacity style={styles.more} onPress={props.onBottom}>
        <Text style={styles.title}>点击获取更多</Text>
      </TouchableOpacity>
    )}
  </>
)

const styles = StyleSheet.create({
  more: { height: 30, alignItems: 'center', justifyContent: 'center' },
  title: { color: common.color.themeColor },
})
