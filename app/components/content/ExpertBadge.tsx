import { ScaleImage } from '@/core/image/ScaleImage'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { parseServerFlag } from '@/core/util/parseServerFlag'

export const ExpertBadge = ({ isMaster }: { isMaster: unknown }) =>
  parseServerFlag(isMaster) && <ScaleImage image={images.client.talent} width={rpx(110)} />
