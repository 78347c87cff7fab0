import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { ReportDialog } from '@/components/content/ReportDialog'
import { AddModal } from '@/components/ui/AddModal'
import { LoadingOrError } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { PublishTip } from '@/components/ui/TipBubble'
import { analyseModule } from '@/core/errors/analyseModule'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { images } from '@/core/style/images'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { ClientHomeController } from './ClientHomeController'
import { ClientProfile } from './ClientProfile'
import { LoggedOutProfile } from './LoggedOutProfile'
import { UserContentTabs } from './UserContentTabs'

type ClientHomeProps = PageProps<ClientHomeController>

export function ClientHomeView(props: ClientHomeProps) {
  const { isHome, isGuest, isLoginClient, clientId, clientData: client, remindCount, addTipHidden, action } = props
  const [isAdding, setAdding] = useState(false)
  if (isHome && isGuest) return <LoggedOutProfile />

  const openAdd = () => {
    setAdding(true)
    if (!addTipHidden) action('hideAddTip')
    analyseModule.trackEventWithMap('click_add', { page: 'client' })
  }
  const isLoaded = Boolean(client.get('clientId'))
  // Don't offer to share a profile that isn't loaded: the user may not exist.
  const share = isLoaded ? () => <ShareProfileButton {...props} /> : undefined
  return (
    <>
      <LazyNavContainer key={clientId}>
        <NavBar
          left={isHome ? { source: images.navigation.add, title: '发布', onPress: openAdd } : { type: 'back' }}
          title={() => (
            <SearchBar
              placeholder={isHome ? '搜索我的食谱' : '搜索作者食谱'}
              style={styles.search}
              onPress={() => page.go(`/search/client/${clientId}`)}
            />
          )}
          right={isLoginClient ? { title: '设置', onPress: () => page.go('account') } : share}
        />
        {isLoaded ? (
          <UserContentTabs
            {...props.works}
            header={
              <>
                {!addTipHidden && <PublishTip onPress={openAdd} />}
                <ClientProfile
                  client={client}
                  unreadCounts={isLoginClient ? remindCount : undefined}
                  follow={() => action('follow')}
                />
              </>
            }
            fetch={(index) => action('fetch', index)}
          />
        ) : (
          <LoadingOrError {...props.loading} />
        )}
      </LazyNavContainer>
      {isHome && (
        <AddModal isVisible={isAdding} draftNum={remindCount.get('recipeDraftNum')} onHide={() => setAdding(false)} />
      )}
    </>
  )
}

/** The share button on other users' profiles. */
function ShareProfileButton({ clientData: client, clientId, reasons, action }: ClientHomeProps) {
  const configure = () =>
    shareSDK.setConfig({
      title: `${client.get('name')}的主页`,
      desc: 'Panquo—在家也能轻松烘焙',
      imgUrl: client.get('image'),
    })
  // Use a stable callback, which always sees the current `reasons`: they may be loaded while the share panel is open,
  // but the panel keeps the function that it got first.
  const report = useStableCallback(() => {
    const onReason = (reason: string) => action('report', clientId, reason)
    page.showView(<ReportDialog reasons={reasons} clientId={clientId} onReason={onReason} />)
  })
  return (
    <ShareButtons
      wxButtonHidden
      beforeShare={configure}
      others={[{ type: 'clip' }, { type: 'report', onPress: report }]}
      style={styles.share}
    />
  )
}

const styles = StyleSheet.create({
  search: { flex: 1 },
  share: { marginLeft: 15 },
})
