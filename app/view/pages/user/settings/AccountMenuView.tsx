import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { MenuCell } from '@/components/ui/MenuCell'
import { NavBar } from '@/components/ui/NavBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { ratePrompt } from '@/core/push/ratePrompt'
import type { Address } from '@/core/router/address'
import { INNER_VERSION } from '@/core/router/hosts'
import { settings } from '@/core/settings'
import { shareSDK } from '@/core/share/shareSDK'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { AccountController } from './AccountController'

const SHARE_APP = '把Panquo分享给朋友'

/** The app itself is shared, with the user's face on it. */
function shareApp(imgUrl?: string) {
  const title = 'Panquo-在家也能轻松烘焙'
  shareSDK.setConfig({ title, desc: '新手学烘焙的必备工具', imgUrl, link: settings.downloadUrl })
  dialog.openShare([{ type: 'clip' }], SHARE_APP)
}

const to =
  <A extends string>(address: Address<A>) =>
  () =>
    page.go(address)

type Row = [title: string, press: () => void]

const menu = (image?: string): Row[][] => [
  [
    ['个人设置', to('/account/profile')],
    ['账号设置', to('/accountSetting')],
    ['推送设置', to('/pushSetting')],
  ],
  [
    ['我的勋章', to('/medalLibrary')],
    ['达人申请', to('/master/apply')],
    ['意见反馈', to('/account/feedback')],
  ],
  [
    ['关于我们', to('/notice/10004')],
    ['给我们打分', () => ratePrompt.openAppstore(true)],
    [SHARE_APP, () => shareApp(image)],
  ],
  [
    ['服务条款', to('/notice/10001')],
    ['隐私政策', to('/notice/10116')],
    ['个人信息收集清单', to('/notice/10120')],
    ['第三方信息共享清单', to('/notice/10121')],
    ['隐私设置', to('/privacy/setting')],
    [`ICP备案：${settings.icpNumber}`, to(settings.icpUrl)],
  ],
]

export function AccountMenuView({ clientData: client, version, action }: PageProps<AccountController>) {
  const id = client.get('clientId') || ''
  return (
    <View style={styles.page}>
      <NavBar title={`ID:${[...String(id)].reverse().join('')}`} left={{ type: 'back' }} />
      <ScrollPage contentContainerStyle={styles.content}>
        {menu(client.get('image')).map((group) => (
          <View key={group[0][0]} style={styles.group}>
            {group.map(([title, press], i) => (
              <MenuCell key={title} title={title} onPress={press} rightIcon bottomBorder={i < group.length - 1} />
            ))}
          </View>
        ))}
        <FilledButton title="退出登录" style={styles.logout} onPress={() => action('accountLogout')} />
        <Text style={styles.version}>{`版本v${version}.${INNER_VERSION}`}</Text>
      </ScrollPage>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  content: { paddingBottom: 20 },
  group: { marginTop: 10 },
  logout: { marginTop: 30 },
  version: { marginTop: 15, textAlign: 'center', fontSize: 12, color: common.color.lightgrayFontColor },
})
