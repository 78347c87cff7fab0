import { Pressable, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { CheckBox } from './CheckBox'

interface SelectionBarProps {
  isAllSelected: boolean
  selectAll(): void
  /** What happens to the ticked rows. */
  title: string
  onPress(): void
}

/** Stands below an `EditableList` in edit mode. */
export const SelectionBar = ({ isAllSelected, selectAll, title, onPress }: SelectionBarProps) => (
  <View style={styles.bar}>
    <Pressable accessibilityRole="button" style={styles.all} onPress={selectAll}>
      <CheckBox isChecked={isAllSelected} />
      <Text style={styles.text}>{isAllSelected ? '取消全选' : '全选'}</Text>
    </Pressable>
    <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
      <Text style={styles.title}>{title}</Text>
    </Pressable>
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: common.bottomSpace,
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: colors.grayB,
    backgroundColor: '#fff',
  },
  all: { flexDirection: 'row', alignItems: 'center', gap: rpx(20), height: rpx(98), paddingHorizontal: rpx(30) },
  text: { fontSize: rpx(28), color: colors.black31 },
  button: { justifyContent: 'center', paddingHorizontal: rpx(50), backgroundColor: colors.orangeA },
  title: { fontSize: rpx(30), color: '#fff' },
})
