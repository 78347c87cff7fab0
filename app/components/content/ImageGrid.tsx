import type { List } from 'immutable'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage, type ScaleImageProps } from '@/core/image/ScaleImage'
import { dialog } from '@/core/panel/dialog'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { ImageEntry } from './contentItem'

interface ImageGridProps {
  itemsData: List<Immutable<ImageEntry>>
  /** Width of the whole grid. */
  cellWidth?: number
  /** Height divided by width, if there is only one picture. "auto" keeps the picture's own ratio. */
  singleImageScale?: number | 'auto'
  /** Despite the name, all pictures get these props, even if there are several. */
  singleImageProps?: Partial<ScaleImageProps>
  /** Makes two pictures fill the whole width. By default each takes a third of it. */
  fullWidthOfTwo?: boolean
  /** Called with the index of a pressed picture, before the picture opens in full size. */
  onImagePress?(index: number): void
  style?: StyleProp<ViewStyle>
}

const GAP = rpx(6)
/** Extra width so that a full row doesn't wrap when the widths of its pictures are rounded up. */
const ROUNDING_TOLERANCE = 2

/** The pictures of a post in a grid: a single large picture, two rows of two for four pictures, or three per row. */
export function ImageGrid(props: ImageGridProps) {
  const { itemsData, cellWidth = rpx(690), singleImageScale = 1, fullWidthOfTwo, onImagePress, style } = props
  const count = itemsData.size
  const isSingle = count === 1
  const columnCount = isSingle ? 1 : count === 2 && fullWidthOfTwo ? 2 : 3
  const width = (cellWidth - (columnCount - 1) * GAP) / columnCount
  const gridWidth = (count === 4 ? 2 * (width + GAP) : cellWidth + GAP) + ROUNDING_TOLERANCE
  const singleScale = singleImageScale === 'auto' ? undefined : singleImageScale

  const open = (index: number) => {
    onImagePress?.(index)
    dialog.previewImage(itemsData.map((entry) => ({ url: entry.get('data') })).toArray(), index)
  }

  return (
    <View style={[styles.grid, { width: gridWidth }, style]}>
      {itemsData.map((entry, index) => (
        <Pressable
          key={entry.get('key')}
          accessibilityLabel={`图片${index + 1}`}
          style={[styles.cell, !isSingle && styles.apart]}
          onPress={() => open(index)}
        >
          <ScaleImage
            image={entry.get('data')}
            width={width}
            scale={isSingle ? singleScale : 1}
            style={styles.image}
            {...props.singleImageProps}
          />
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { marginTop: GAP },
  apart: { marginRight: GAP },
  image: { borderRadius: rpx(4) },
})
