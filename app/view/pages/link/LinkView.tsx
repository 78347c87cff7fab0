import { View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { Views } from '@/core/framework/Views'
import { shareSDK } from '@/core/share/shareSDK'
import type { LinkController } from './LinkController'
import { WebPage } from './WebPage'

export const LinkView = Views.createClass<LinkController>()({
  /** The title of the page that the user has browsed to. */
  getInitialState: () => ({ title: 'Panquo' }),

  render() {
    const { link, title } = this.props
    const configure = () => shareSDK.setConfig(title ? { title } : { title: this.state.title, link })
    return (
      <View style={{ flex: 1, backgroundColor: '#fff' }}>
        <NavBar left={{ type: 'back' }} title={() => <ShareButtons style={{ flex: 1 }} beforeShare={configure} />} />
        <WebPage address={link} onTitle={(title) => this.setState({ title })} />
      </View>
    )
  },
})
