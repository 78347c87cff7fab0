import { ScaleImage } from '@/core/image/ScaleImage'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'

export const ExpertBadge = ({ isMaster }: { isMaster: unknown }) =>
  Boolean(isMaster) && <ScaleImage image={images.client.talent} width={rpx(110)} />
