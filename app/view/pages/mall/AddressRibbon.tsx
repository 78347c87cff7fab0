import { Image } from 'expo-image'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'

/** Ends the block with the address, as on an airmail letter. */
export const AddressRibbon = () => <Image source={pictures.addressRibbon} style={{ width: rpx(750), height: rpx(6) }} />
