import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { ImageInput, type ImageInputProps } from './ImageInput'

interface ImageInputCellProps extends Pick<ImageInputProps, 'image' | 'localUri' | 'onPress' | 'onChange'> {
  delOnPress?(): void
  /** For live lesson screens: the picture is 100 points wide, and the delete button protrudes from its corner. */
  isLive?: boolean
  /** Width and height of the picture. Defaults to about a third of the screen width. */
  tileSize?: number
}

export const ImageInputCell = ({ delOnPress, isLive, tileSize = DEFAULT_TILE_SIZE, ...input }: ImageInputCellProps) => (
  <View style={styles.cell}>
    <ImageInput {...input} width={isLive ? LIVE_TILE_SIZE : tileSize} scale={1} imageInputStyle={styles.tile} />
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

const DEFAULT_TILE_SIZE = (common.size.width - 30 - 16) / 3
const LIVE_TILE_SIZE = 100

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
