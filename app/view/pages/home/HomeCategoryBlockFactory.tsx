import { Banner } from '@/components/content/Banner'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import { HorizontalCollectionList } from './HorizontalCollectionList'
import type { CategoryBlock } from './homeTypes'
import { IconGrid } from './IconGrid'

interface BlockRenderOptions {
  isSign: boolean
  /** Called with the link of a slide after the user has opened it. Only for banners with titles (`style` 1). */
  onPressBanner(link: string): void
}

const BANNER_WIDTH = rpx(678)

export const HomeCategoryBlockFactory = {
  /**
   * Renders a block of the home page, e.g. a banner, according to its `style`. Returns null if the block is empty or
   * its style is unknown.
   */
  create(block: Immutable<CategoryBlock>, index: number, count: number, { isSign, onPressBanner }: BlockRenderOptions) {
    const itemsData = block.get('item')
    if (itemsData.isEmpty()) return null
    switch (block.get('style')) {
      case 1:
        return (
          <Banner
            itemsData={itemsData}
            width={BANNER_WIDTH}
            scale={35 / 69}
            type="paginationRight"
            onPress={onPressBanner}
          />
        )
      case 2:
        return <IconGrid itemsData={itemsData} isSign={isSign} style={{ marginTop: rpx(8) }} />
      case 3:
        return (
          <HorizontalCollectionList
            itemsData={itemsData}
            title={block.get('title')}
            link={block.get('moreLink')}
            style={{ paddingTop: rpx(30) }}
          />
        )
      case 4:
        return (
          <Banner
            itemsData={itemsData}
            width={BANNER_WIDTH}
            style={index === count - 1 && { marginTop: rpx(50), marginBottom: rpx(10) }}
          />
        )
      default:
        return null
    }
  },
}
