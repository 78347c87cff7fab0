import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { ClientWithBindings } from '../accountTypes'
import { findBoundLogin, type SocialApp, socialApps } from '../binding/socialApps'
import { AccountMenuCell, AccountMenuSection } from './AccountMenuCell'
import type { AccountSettingController } from './AccountSettingController'

export function AccountSettingView({ clientData, isBind, action }: PageProps<AccountSettingController>) {
  const phone = clientData.get('phoneBind')?.get('phone')
  return (
    <View>
      <NavBar title="账号设置" left={{ type: 'back' }} style={styles.bar} />
      <AccountMenuSection>
        <AccountMenuCell
          title="手机号"
          second={phone}
          onPress={() => page.go(phone ? '/account/phone' : '/register?type=binding')}
        />
        <AccountMenuCell title="修改密码" onPress={() => page.go('/register?type=reset')} />
      </AccountMenuSection>
      <AccountMenuSection>
        <SocialLoginRow app="qq" client={clientData} onPress={() => action('changeLogin', 'qq')} />
        <SocialLoginRow app="wx" client={clientData} onPress={() => action('changeLogin', 'wx')} />
        <AccountMenuCell
          title="开通Panquo微信服务"
          second={isBind ? '已绑定' : undefined}
          onPress={() => page.go(`/guide/service?isBind=${isBind || ''}`)}
        />
      </AccountMenuSection>
      <AccountMenuSection>
        <AccountMenuCell title="申请注销账号" onPress={() => page.go('/logoff')} />
      </AccountMenuSection>
    </View>
  )
}

interface SocialLoginRowProps {
  app: SocialApp
  client: Immutable<Partial<ClientWithBindings>>
  onPress(): void
}

function SocialLoginRow({ app, client, onPress }: SocialLoginRowProps) {
  const login = findBoundLogin(client, app)
  return (
    <AccountMenuCell title={socialApps[app].name} second={login ? login.get('name') : '未绑定'} onPress={onPress} />
  )
}

const styles = StyleSheet.create({ bar: { marginBottom: rpx(20) } })
