import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { ImageInput, type ImageInputProps } from './ImageInput'

interface ImageInputCellProps extends Pick<ImageInputProps, 'image' | 'localUri' | 'onPress' | 'onChange'> {
  /** A tap on the badge of the filled tile. */
  delOnPress?(): void
  /** The tile of the live lessons' screens. */
  isLive?: boolean
  /** The tile's width and height; a third of the screen when absent. */
  side?: number
}

/** A picture of a grid with three columns. */
export const ImageInputCell = ({ delOnPress, isLive, side = SIDE, ...input }: ImageInputCellProps) => (
  <View style={styles.cell}>
    <ImageInput {...input} width={isLive ? LIVE_SIDE : side} scale={1} imageInputStyle={styles.tile} />
    {(input.image || input.localUri) && (
      <TouchableOpacity
        accessibilityLabel="删除图片"
        style={[styles.badge, isLive && styles.outerBadge]}
        onPress={delOnPress}
      >
        <SignedImage source={images.edit.x} style={styles.x} tintColor="#fff" />
      </TouchableOpacity>
    )}
  </View>
)

const SIDE = (common.size.width - 30 - 16) / 3
const LIVE_SIDE = 100

const styles = StyleSheet.create({
  cell: { marginRight: 8 },
  tile: { marginTop: 5 },
  badge: {
    position: 'absolute',
    top: 3,
    right: 3,
    width: 25,
    height: 25,
    borderRadius: 12.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  outerBadge: { top: -7, right: -7 },
  x: { width: 15, height: 15 },
})
