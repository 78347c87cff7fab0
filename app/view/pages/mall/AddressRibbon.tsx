import { Image } from 'expo-image'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'

/** The striped line below an address, like the border of an airmail envelope. */
export const AddressRibbon = () => <Image source={pictures.addressRibbon} style={{ width: rpx(750), height: rpx(6) }} />
