import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { CheckBox } from './CheckBox'

interface SelectionBarProps {
  isAllSelected: boolean
  selectAll(): void
  /** Text of the action button, e.g. "删除" (delete). */
  title: string
  /**
   * Performs the action on the selected rows. If this returns a promise, the button shows a spinner and ignores taps
   * until the promise settles.
   */
  onPress(): unknown
}

/** The bar below a `SelectableList` in edit mode. */
export function SelectionBar({ isAllSelected, selectAll, title, onPress }: SelectionBarProps) {
  const [press, isWaiting] = useOneAtATime(onPress)
  return (
    <View style={styles.bar}>
      <Pressable accessibilityRole="button" style={styles.all} onPress={selectAll}>
        <CheckBox isChecked={isAllSelected} />
        <Text style={styles.text}>{isAllSelected ? '取消全选' : '全选'}</Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        accessibilityState={{ busy: isWaiting }}
        style={styles.button}
        onPress={press}
      >
        {isWaiting ? <ActivityIndicator color="#fff" /> : <Text style={styles.title}>{title}</Text>}
      </Pressable>
    </View>
  )
}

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
  button: { minWidth: rpx(220), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.orangeA },
  title: { fontSize: rpx(30), color: '#fff' },
})
