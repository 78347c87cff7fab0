import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { FormButton } from '../form/FormButton'
import type { AccountPhoneController } from './AccountPhoneController'

const PHONE_CHANGE_RULES = '一个手机号码只能绑定一个Panquo帐号\n修改后须使用新手机号登录\n仅支持更换未注册的手机号'

const maskPhoneNumber = (phone?: string) => (phone ? `${phone.slice(0, 3)}****${phone.slice(7, 11)}` : '')

export function AccountPhoneView({ clientData }: PageProps<AccountPhoneController>) {
  return (
    <View style={styles.page}>
      <NavBar title="更换手机号码" left={{ type: 'back' }} />
      <SignedImage source={pictures.bindPhone} style={styles.picture} />
      <Text style={styles.phone}>您当前手机号为 {maskPhoneNumber(clientData.get('phoneBind')?.get('phone'))}</Text>
      <Text style={styles.rules}>{PHONE_CHANGE_RULES}</Text>
      <View style={styles.bottom}>
        <FormButton title="更换手机号" onPress={() => page.go('/account/phone/change?type=changeBind')} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  picture: { alignSelf: 'center', width: rpx(400), height: rpx(400), marginTop: rpx(60) },
  phone: { marginTop: rpx(40), fontSize: rpx(34), textAlign: 'center', color: colors.black31 },
  rules: {
    marginTop: rpx(40),
    fontSize: rpx(26),
    lineHeight: rpx(44),
    textAlign: 'center',
    color: common.color.lightgrayFontColor,
  },
  bottom: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: rpx(30),
    paddingBottom: rpx(40) + common.bottomSpace,
  },
})
