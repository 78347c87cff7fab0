import { useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { promptQueue } from '@/core/overlay/promptQueue'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { qq } from '@/platform/qq'
import { wechat } from '@/platform/wechat'
import { BindAccountPopup } from '../binding/BindAccountPopup'
import { FormButton } from '../form/FormButton'
import { FormPage } from '../form/FormPage'
import { InputRow } from '../form/InputRow'
import { PhoneNumberInput } from '../form/PhoneNumberInput'
import { logInByWechat } from '../logInByWechat'
import { closeLoginFlow } from '../loginFlow'
import { useLoginLock } from '../useLoginLock'
import type { PhoneLoginController } from './PhoneLoginController'

export function PhoneLoginView({ areaNum, canLogIn, action }: PageProps<PhoneLoginController>) {
  const [logIn, isLoggingIn] = useLoginLock()
  const [installedApps, setInstalledApps] = useState({ wechat: false, qq: false })
  const [resetCount, setResetCount] = useState(0)
  useEffect(() => {
    Promise.all([wechat.isAppInstalled(), qq.isAppInstalled()]).then(([wechat, qq]) => setInstalledApps({ wechat, qq }))
  }, [])

  const logInByPhone = () =>
    action('fetchPhoneLogin', () => {
      message('登录成功')
      const leaving = closeLoginFlow()
      action('fetchIsBind', async (bindMessage) => {
        if (bindMessage.isBindQq || bindMessage.isBindWeixin) return
        await leaving
        promptQueue.addForAnyScreen(() => <BindAccountPopup bindMessage={bindMessage} />)
      })
    })
  const logInByQq = () => {
    shareSDK.qqLogin(async () => {
      message('登录成功')
      await action('fetchIsBind')
      closeLoginFlow()
    })
  }

  const resetPassword = () => {
    // Empty the field: after the reset, the user returns to this page, and would log in with the forgotten password.
    action('fetchPassword', '')
    setResetCount(resetCount + 1)
    page.go('/register/?type=reset')
  }

  return (
    <FormPage title="手机登录" right={{ title: '注册', onPress: () => page.go('/register?type=register') }}>
      <PhoneNumberInput
        areaNum={areaNum}
        onChangeText={(text) => action('fetchPhoneNum', text)}
        onChangeArea={(code) => action('fetchAreaCode', code)}
      />
      <InputRow
        key={resetCount}
        secureTextEntry
        autoCapitalize="none"
        returnKeyType="done"
        placeholder="请输入密码"
        onChangeText={(text) => action('fetchPassword', text)}
        onSubmitEditing={() => logIn(logInByPhone)}
        after={
          <TouchableOpacity style={styles.forgotten} onPress={resetPassword}>
            <Text style={styles.link}>忘记密码</Text>
          </TouchableOpacity>
        }
      />
      <FormButton title="登录" isActive={canLogIn} isWaiting={isLoggingIn} onPress={() => logIn(logInByPhone)} />
      <View style={styles.space} />
      <Text style={styles.social}>使用社交账号登录</Text>
      <View style={styles.apps}>
        {installedApps.wechat && (
          <SocialLoginButton name="微信" source={images.login.wechat} onPress={() => logIn(logInByWechat)} />
        )}
        {installedApps.qq && <SocialLoginButton name="QQ" source={images.login.qq} onPress={() => logIn(logInByQq)} />}
      </View>
    </FormPage>
  )
}

const SocialLoginButton = ({ name, source, onPress }: { name: string; source: number; onPress(): void }) => (
  <TouchableOpacity accessibilityLabel={name} onPress={onPress}>
    <SignedImage source={source} style={styles.icon} />
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  forgotten: { height: '100%', paddingLeft: rpx(30), justifyContent: 'center' },
  link: { fontSize: rpx(28), color: colors.orangeB },
  space: { flex: 1, minHeight: rpx(60) },
  social: { textAlign: 'center', fontSize: rpx(26), color: common.color.lightgrayFontColor },
  apps: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: rpx(270),
    minHeight: rpx(80),
    marginTop: rpx(40),
    marginBottom: rpx(60) + common.bottomSpace,
  },
  icon: { width: rpx(80), height: rpx(80) },
})
