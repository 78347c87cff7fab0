import { Pressable, StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useStableCallback } from '@/core/util/useStableCallback'
import { LetterCell } from './LetterCell'
import type { LetterController } from './LetterController'

export function LetterView({ letterData, editState, action }: PageProps<LetterController>) {
  const select = useStableCallback((key: RowKey) => action('select', key))
  return (
    <>
      <NavBar
        title="官方消息"
        left={{ type: 'back' }}
        right={{ title: editState ? '取消' : '编辑', onPress: () => action('changeEditState') }}
      />
      {editState && (
        <View style={styles.bar}>
          <Button title="清空" onPress={() => action('clear')} />
          <View style={styles.line} />
          <Button title="删除" onPress={() => action('delete')} />
        </View>
      )}
      <ListView {...getListProps(letterData)} cell={LetterCell} cellProps={{ select }} />
    </>
  )
}

const Button = ({ title, onPress }: { title: string; onPress(): void }) => (
  <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1 / common.pixelRatio,
    borderBottomWidth: 1 / common.pixelRatio,
    borderColor: colors.grayB,
    backgroundColor: '#fff',
  },
  line: { width: 1 / common.pixelRatio, height: rpx(40), backgroundColor: colors.grayB },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', height: rpx(88) },
  title: { fontSize: rpx(30), color: colors.orangeB },
})
