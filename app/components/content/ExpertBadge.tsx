import { ScaleImage } from '@/core/image/ScaleImage'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { isMarked } from '@/core/util/isMarked'

/** Stands behind the name of an expert; nothing for anybody else. */
export const ExpertBadge = ({ isMaster }: { isMaster: unknown }) =>
  isMarked(isMaster) && <ScaleImage image={images.client.talent} width={rpx(110)} />
