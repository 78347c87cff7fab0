import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { wechat } from '@/platform/wechat'
import { logInByWechat } from '../logInByWechat'
import { useLoginLock } from '../useLoginLock'
import type { LoginController } from './LoginController'

export function LoginView({ redirect }: PageProps<LoginController>) {
  const [isWxInstalled, setWxInstalled] = useState(true)
  const [hasAgreed, setAgreed] = useState(false)
  const [logIn] = useLoginLock()
  useEffect(() => {
    wechat.isAppInstalled().then(setWxInstalled)
  }, [])

  const requireConsent = (next: () => void) => () =>
    hasAgreed ? next() : message('请阅读并同意《服务条款》和《隐私政策》')
  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} />
      <ScrollView contentContainerStyle={styles.content}>
        <SignedImage source={pictures.loginLogo} style={styles.logo} />
        {isWxInstalled && (
          <TouchableOpacity style={[styles.button, styles.wechat]} onPress={requireConsent(() => logIn(logInByWechat))}>
            <Text style={[styles.label, styles.white]}>使用微信登录</Text>
          </TouchableOpacity>
        )}
        <TouchableOpacity
          style={styles.button}
          onPress={requireConsent(() => page.go(withQuery('/pqoLogin', { redirect })))}
        >
          <Text style={styles.label}>其他登录方式</Text>
        </TouchableOpacity>
      </ScrollView>
      <TermsCheckbox hasAgreed={hasAgreed} onPress={() => setAgreed(!hasAgreed)} />
    </View>
  )
}

const TermsCheckbox = ({ hasAgreed, onPress }: { hasAgreed: boolean; onPress(): void }) => (
  <View style={styles.terms}>
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel="同意"
      accessibilityState={{ checked: hasAgreed }}
      style={styles.mark}
      onPress={onPress}
    >
      <View style={styles.ring}>{hasAgreed && <View style={styles.dot} />}</View>
    </TouchableOpacity>
    <Text style={styles.text}>同意</Text>
    <Text style={[styles.text, styles.link]} onPress={() => page.go('/notice/10001')}>
      服务条款
    </Text>
    <Text style={styles.text}>和</Text>
    <Text style={[styles.text, styles.link]} onPress={() => page.go('/notice/10116')}>
      隐私政策
    </Text>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { width: rpx(592), height: rpx(330), marginBottom: rpx(188) },
  button: {
    width: rpx(590),
    height: rpx(88),
    borderRadius: rpx(8),
    alignItems: 'center',
    justifyContent: 'center',
  },
  wechat: { marginBottom: rpx(40), backgroundColor: colors.wechat },
  label: { fontSize: rpx(32), color: colors.orangeB },
  white: { color: '#fff' },
  terms: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: rpx(20) + common.bottomSpace,
    /** Balances the empty space around the checkbox at the left, so that the line looks centered. */
    paddingRight: rpx(25),
  },
  mark: { width: rpx(80), height: rpx(80), alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: rpx(30),
    height: rpx(30),
    borderRadius: rpx(15),
    borderWidth: rpx(2),
    borderColor: colors.orangeB,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: rpx(16), height: rpx(16), borderRadius: rpx(8), backgroundColor: colors.orangeB },
  text: { fontSize: rpx(26), color: common.color.lightgrayFontColor },
  link: { color: colors.orangeB },
})
