import type { List } from 'immutable'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage, type ScaleImageProps } from '@/core/image/ScaleImage'
import { dialog } from '@/core/panel/dialog'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { ImageEntry } from './contentItem'

interface ImageGridProps {
  itemsData: List<Immutable<ImageEntry>>
  /** The width of a full row. */
  cellWidth?: number
  /** Height by width of a picture that stands alone; "auto" keeps its own. */
  singleImageScale?: number | 'auto'
  /** More for the pictures, such as a `maxSize` that only one that stands alone reaches. */
  singleImageProps?: Partial<ScaleImageProps>
  /** Two pictures share the full width. */
  fullWidthOfTwo?: boolean
  /** Called before the picture opens in full size. */
  onImagePress?(index: number): void
  style?: StyleProp<ViewStyle>
}

const GAP = rpx(6)
/** Keeps a full row together where its widths were rounded up. */
const SLACK = 2

/** The pictures of a post: one large, four as two by two, else three to a row. */
export function ImageGrid(props: ImageGridProps) {
  const { itemsData, cellWidth = rpx(690), singleImageScale = 1, fullWidthOfTwo, onImagePress, style } = props
  const count = itemsData.size
  const isSingle = count === 1
  const perRow = isSingle ? 1 : count === 2 && fullWidthOfTwo ? 2 : 3
  const width = (cellWidth - (perRow - 1) * GAP) / perRow
  const gridWidth = (count === 4 ? 2 * (width + GAP) : cellWidth + GAP) + SLACK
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
