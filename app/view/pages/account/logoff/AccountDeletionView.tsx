import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { LogoffController } from './LogoffController'

const ACCOUNT_DELETION_CONSEQUENCES =
  '1、注销Panquo账号为不可恢复的操作，第三方授权信息将清空，你将无法找回你浏览、关注、绑定的任何内容或信息 （即使你使用本账号或第三方授权账号再次注册并使用Panquo）。\n' +
  '2、你将无法登录、使用本Panquo账号，你的粉丝将无法继续关注你或通过本账号与你互动；\n' +
  '3、账号相关食谱、食单、收藏、作品、Panquo学堂所报名的课程订单等将被删除，或被我们做匿名化处理。\n' +
  '4、注销后可重新注册，所生成账号为全新账号，不包含注销账号的任何信息。'

export function AccountDeletionView({ action }: PageProps<LogoffController>) {
  return (
    <View style={styles.page}>
      <NavBar title="账号注销须知" left={{ type: 'back' }} />
      <ScrollView style={styles.text}>
        <Text style={[styles.line, styles.heading]}>【特别提醒】在此善意提醒你：</Text>
        <Text style={styles.line}>{ACCOUNT_DELETION_CONSEQUENCES}</Text>
      </ScrollView>
      <FilledButton
        title="我已清楚了解了，继续注销"
        style={[styles.button, styles.red]}
        onPress={() => action('goOn')}
      />
      <FilledButton
        title="返回"
        style={[styles.button, styles.white]}
        textStyle={styles.dark}
        onPress={() => void page.back()}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: common.bottomSpace },
  text: { flex: 1, marginTop: rpx(20), padding: rpx(30), backgroundColor: '#fff' },
  line: { fontSize: rpx(32), lineHeight: rpx(52), color: colors.black31 },
  heading: { marginBottom: rpx(20), fontWeight: 'bold' },
  button: { height: rpx(88), marginTop: 0, marginHorizontal: 0, borderRadius: 0 },
  red: { backgroundColor: common.color.deepThemeColor },
  white: { backgroundColor: '#fff' },
  dark: { color: colors.black31 },
})
