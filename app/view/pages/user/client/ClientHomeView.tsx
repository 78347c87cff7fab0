import { StyleSheet } from 'react-native'
import { ReportDialog } from '@/components/content/ReportDialog'
import { AddModal } from '@/components/ui/AddModal'
import { Loading } from '@/components/ui/Loading'
import { NavBar, type NavBarProps } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { TipBubble } from '@/components/ui/TipBubble'
import { analyseModule } from '@/core/errors/analyseModule'
import { LazyNavContainer } from '@/core/framework/useShow'
import { Views } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { images } from '@/core/style/images'
import type { ClientHomeController } from './ClientHomeController'
import { ClientProfile } from './ClientProfile'
import { ClientWorks } from './ClientWorks'
import { GuestHome } from './GuestHome'

export const ClientHomeView = Views.createClass<ClientHomeController>()({
  getInitialState: () => ({ isVisibleAdd: false }),

  openAdd() {
    this.setState({ isVisibleAdd: true })
    if (!this.props.addTipHidden) this.action('hideAddTip')
    analyseModule.trackEventWithMap('click_add', { page: 'client' })
  },

  configureShare() {
    const { clientData } = this.props
    shareSDK.setConfig({
      title: `${clientData.get('name')}的主页`,
      desc: 'Panquo—在家也能轻松烘焙',
      imgUrl: clientData.get('image'),
    })
  },

  openReport() {
    const { reasons, clientId } = this.props
    page.showView(
      <ReportDialog
        reasons={reasons}
        clientId={clientId}
        onReason={(reason) => this.action('report', clientId, reason)}
      />,
    )
  },

  render() {
    const { isHome, isGuest, clientId, remindCount, addTipHidden } = this.props
    if (isHome && isGuest) return <GuestHome />
    return (
      <>
        <LazyNavContainer key={clientId}>
          <NavBar
            left={
              isHome
                ? { source: images.navigation.add, title: '发布', onPress: () => this.openAdd() }
                : { type: 'back' }
            }
            title={() => (
              <SearchBar
                placeholder={isHome ? '搜索我的食谱' : '搜索作者食谱'}
                style={styles.search}
                onPress={() => page.go(`/search/client/${clientId}`)}
              />
            )}
            right={this.renderRight()}
          />
          {!addTipHidden && <TipBubble text="点此发布内容" onPress={() => this.openAdd()} style={styles.tip} />}
          {this.renderContent()}
        </LazyNavContainer>
        {isHome && (
          <AddModal
            isVisible={this.state.isVisibleAdd}
            draftNum={remindCount.get('recipeDraftNum')}
            onHide={() => this.setState({ isVisibleAdd: false })}
          />
        )}
      </>
    )
  },

  renderRight(): NavBarProps['right'] {
    if (this.props.isLoginClient) return { title: '设置', onPress: () => page.go('account') }
    // A page that can't be opened can't be shared either.
    if (!this.props.clientData.get('clientId')) return
    return () => (
      <ShareButtons
        wxButtonHidden
        beforeShare={this.configureShare}
        others={[{ type: 'clip' }, { type: 'report', onPress: this.openReport }]}
        style={styles.share}
      />
    )
  },

  renderContent() {
    const { clientData, hasFailed, isLoginClient, remindCount, clientCount, selectedIndex, ...works } = this.props
    if (!clientData.get('clientId')) {
      return <Loading hasFailed={hasFailed} onRetry={() => this.action('fetchData')} />
    }
    return (
      <ClientWorks
        header={
          <ClientProfile
            client={clientData}
            news={isLoginClient ? remindCount : undefined}
            follow={() => this.action('follow')}
          />
        }
        count={clientCount}
        selectedIndex={selectedIndex}
        recipes={works.recipeData}
        dishes={works.dishData}
        fetch={(index) => this.action('fetch', index)}
      />
    )
  },
})

const styles = StyleSheet.create({
  search: { flex: 1 },
  share: { marginLeft: 15 },
  tip: { marginLeft: 7, marginVertical: 5 },
})
