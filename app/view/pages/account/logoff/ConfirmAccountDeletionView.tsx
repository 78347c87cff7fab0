import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { LogoffConfirmController } from './LogoffConfirmController'

export function ConfirmAccountDeletionView({ action }: PageProps<LogoffConfirmController>) {
  return (
    <View style={styles.page}>
      <NavBar title="申请注销账号" left={{ type: 'back' }} />
      <Text style={styles.text}>注销后手机号、第三方授权将被释放。再次登陆将会创建一个新的账号。</Text>
      <View style={styles.bar}>
        <FilledButton
          title="放弃"
          style={[styles.button, styles.white]}
          textStyle={styles.dark}
          onPress={() => void page.back()}
        />
        <FilledButton title="确认注销" style={[styles.button, styles.red]} onPress={() => action('logoff')} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: common.bottomSpace },
  text: { flex: 1, margin: rpx(30), fontSize: rpx(32), lineHeight: rpx(52), color: colors.black31 },
  bar: { flexDirection: 'row' },
  button: { flex: 1, height: rpx(98), marginTop: 0, marginHorizontal: 0, borderRadius: 0 },
  white: { backgroundColor: '#fff' },
  red: { backgroundColor: common.color.deepThemeColor },
  dark: { color: colors.black31 },
})
