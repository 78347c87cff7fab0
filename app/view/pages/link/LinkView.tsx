import { useState } from 'react'
import { View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import type { PageProps } from '@/core/framework/Views'
import { shareSDK } from '@/core/share/shareSDK'
import type { LinkController } from './LinkController'
import { WebPage } from './WebPage'

export function LinkView({ link, title }: PageProps<LinkController>) {
  const [browsedTitle, setBrowsedTitle] = useState('Panquo')
  const configure = () => shareSDK.setConfig(title ? { title } : { title: browsedTitle, link })
  return (
    <View style={{ flex: 1, backgroundColor: '#fff' }}>
      <NavBar left={{ type: 'back' }} title={() => <ShareButtons style={{ flex: 1 }} beforeShare={configure} />} />
      <WebPage address={link} onTitle={setBrowsedTitle} />
    </View>
  )
}
