import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { MenuCell } from '@/components/ui/MenuCell'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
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

const SHARE_APP_TITLE = '把Panquo分享给朋友'

/** `imgUrl` is the user's picture. */
function shareApp(imgUrl?: string) {
  const title = 'Panquo-在家也能轻松烘焙'
  shareSDK.setConfig({ title, desc: '新手学烘焙的必备工具', imgUrl, link: settings.downloadUrl })
  dialog.openShare([{ type: 'clip' }], SHARE_APP_TITLE)
}

const createPageOpener =
  <A extends string>(address: Address<A>) =>
  () =>
    page.go(address)

type MenuItem = [title: string, press: () => void]

const getMenuGroups = (image?: string): MenuItem[][] => [
  [
    ['个人设置', createPageOpener('/account/profile')],
    ['账号设置', createPageOpener('/accountSetting')],
    ['推送设置', createPageOpener('/pushSetting')],
  ],
  [
    ['我的勋章', createPageOpener('/medalLibrary')],
    ['达人申请', createPageOpener('/master/apply')],
    ['意见反馈', createPageOpener('/account/feedback')],
  ],
  [
    ['关于我们', createPageOpener('/notice/10004')],
    ['给我们打分', () => ratePrompt.openAppstore(true)],
    [SHARE_APP_TITLE, () => shareApp(image)],
  ],
  [
    ['服务条款', createPageOpener('/notice/10001')],
    ['隐私政策', createPageOpener('/notice/10116')],
    ['个人信息收集清单', createPageOpener('/notice/10120')],
    ['第三方信息共享清单', createPageOpener('/notice/10121')],
    ['隐私设置', createPageOpener('/privacy/setting')],
    [`ICP备案：${settings.icpNumber}`, createPageOpener(settings.icpUrl)],
  ],
]

export function AccountMenuView({ clientData: client, version, action }: PageProps<AccountController>) {
  const id = client.get('clientId') || ''
  return (
    <View style={styles.page}>
      <NavBar title={`ID:${[...String(id)].reverse().join('')}`} left={{ type: 'back' }} />
      <PageScrollView contentContainerStyle={styles.content}>
        {getMenuGroups(client.get('image')).map((group) => (
          <View key={group[0][0]} style={styles.group}>
            {group.map(([title, press], i) => (
              <MenuCell key={title} title={title} onPress={press} rightIcon bottomBorder={i < group.length - 1} />
            ))}
          </View>
        ))}
        <FilledButton title="退出登录" style={styles.logout} onPress={() => action('accountLogout')} />
        <Text style={styles.version}>{`版本v${version}.${INNER_VERSION}`}</Text>
      </PageScrollView>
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
