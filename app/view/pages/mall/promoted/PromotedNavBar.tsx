import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { shareSDK } from '@/core/share/shareSDK'
import type { Immutable } from '@/core/util/immutable'
import type { PromotedItem } from './promotedItem'

interface PromotedNavBarProps {
  title?: string
  /** What is shared. */
  data: Immutable<Partial<Pick<PromotedItem, 'shareTitle' | 'coverTitle' | 'coverSummary'>>>
  image?: string
}

/** The bar of a page that users share. */
export function PromotedNavBar({ title = 'Panquo', data, image }: PromotedNavBarProps) {
  const configure = () => {
    const shareTitle = data.get('shareTitle')
    shareSDK.setConfig({
      title: shareTitle?.trim() ? shareTitle : data.get('coverTitle'),
      desc: data.get('coverSummary'),
      imgUrl: image,
    })
  }
  return (
    <NavBar
      title={title}
      left={{ type: 'back' }}
      right={() => <ShareButtons wxButtonHidden beforeShare={configure} />}
    />
  )
}
