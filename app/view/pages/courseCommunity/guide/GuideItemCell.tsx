import { Pressable, StyleSheet } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { NewbieGuideItem } from './guideTypes'
import { linkOf } from './newbieGuideModel'

/** `action` is called with the link that has been opened. */
type GuideItemCellProps = ListCellProps<Immutable<NewbieGuideItem>, ((link: string) => void) | undefined>

/** A course of the guide. */
export function GuideItemCell({ data, index, action }: GuideItemCellProps) {
  const open = () => {
    const link = linkOf(data)
    page.go(link)
    action?.(link)
  }
  return (
    <Pressable style={[styles.row, index > 0 && styles.line]} onPress={open}>
      <ScaleImage
        image={data.get('image') || data.get('coverImage')}
        width={rpx(260)}
        scale={160 / 260}
        style={styles.picture}
      />
      <Text numberOfLines={2} style={styles.title}>
        {data.get('title')}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rpx(24),
    marginHorizontal: rpx(30),
    paddingVertical: rpx(24),
  },
  line: { borderTopWidth: 1 / common.pixelRatio, borderTopColor: colors.grayB },
  picture: { borderRadius: rpx(8) },
  title: { flex: 1, fontSize: rpx(30), lineHeight: rpx(44), color: colors.black31 },
})
