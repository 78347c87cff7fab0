import { NavBar } from '@/components/ui/NavBar'
import { dialog } from '@/core/panel/dialog'
import { shareSDK } from '@/core/share/shareSDK'
import { images } from '@/core/style/images'
import type { Immutable } from '@/core/util/immutable'
import type { PromotedItem } from './promotedItem'

interface ShareNavBarProps {
  title?: string
  /** The record whose title and summary are shared, e.g. a product. */
  data: Immutable<Partial<Pick<PromotedItem, 'shareTitle' | 'coverTitle' | 'coverSummary'>>>
  /** URL of the picture that is shared. */
  image?: string
}

export function ShareNavBar({ title = 'Panquo', data, image }: ShareNavBarProps) {
  const share = () => {
    const shareTitle = data.get('shareTitle')
    shareSDK.setConfig({
      title: shareTitle?.trim() ? shareTitle : data.get('coverTitle'),
      desc: data.get('coverSummary'),
      imgUrl: image,
    })
    dialog.openShare()
  }
  return (
    <NavBar
      title={title}
      left={{ type: 'back' }}
      right={{ source: images.navigation.share, title: '分享', onPress: share }}
    />
  )
}
