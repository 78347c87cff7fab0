import { StyleSheet } from 'react-native'
import { rpx } from '@/core/style/rpx'
import { type ListRow, ListView, type ListViewProps } from './ListView'

/** A `ListView` with two columns, for cards that are 328 rpx wide. The screen is 750 rpx wide. */
export const CardGrid = <Row extends ListRow, Action = undefined, CellProps = object>(
  props: ListViewProps<Row, Action, CellProps>,
) => (
  <ListView
    numColumns={2}
    style={styles.grid}
    contentContainerStyle={styles.content}
    columnWrapperStyle={styles.row}
    buttonMoreStyle={styles.more}
    {...props}
  />
)

const styles = StyleSheet.create({
  grid: { backgroundColor: '#fff' },
  content: { paddingTop: rpx(30), paddingHorizontal: rpx(25) },
  row: { justifyContent: 'space-between', marginBottom: rpx(30) },
  more: { width: rpx(700) },
})
