/*
 * Draws a full-screen menu with two publish tiles and a row for the drafts. Each choice first
 * closes the panel and then navigates. Publishing takes a detour through `openCommentWarn`, which
 * goes on to the address only if the user has bound a phone number; the drafts open without that
 * check.
 */
import { Image } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { openCommentWarn } from './openCommentWarn'

export interface AddPanelProps extends OverlayProps {
  /** Number of the user's recipe drafts, shown next to the button that opens them. */
  draftNum?: number
  /** Called when the user closes the panel or chooses an action. By default, closes the overlay. */
  onHide?: () => void
}

/** Full-screen menu to publish a recipe or photos of something that the user has baked, or to open the drafts. */
export function AddPanel({ draftNum = 0, _viewNode, onHide = () => page.hideView(_viewNode) }: AddPanelProps) {
  const publish = (address: string) => {
    // Hidden first, because `openCommentWarn` may show a dialog of its own, which would otherwise
    // open while this menu is still there.
    onHide()
    // Navigation is passed as a callback, so it doesn't happen if the check fails or the user has
    // no phone number yet.
    openCommentWarn(() => page.go(address))
  }
  const openDrafts = () => {
    onHide()
    page.go('draft')
  }
  // The badge depends on `draftNum > 0` rather than on `draftNum` itself: React Native would try
  // to render a bare 0 outside a `Text`, which is an error.
  return (
    <View style={styles.sheet}>
      <Pressable accessibilityLabel="关闭" style={styles.close} onPress={onHide}>
        <Image source={pictures.closeIcon} style={styles.closeIcon} />
      </Pressable>
      <Pressable style={[styles.tile, styles.recipe]} onPress={() => publish('/recipe/firstEdit')}>
        <Image source={pictures.addRecipe} style={styles.picture} />
        <Text style={styles.label}>上传食谱</Text>
      </Pressable>
      <Pressable style={[styles.tile, styles.dish]} onPress={() => publish('/dish/edit')}>
        <Image source={pictures.addDish} style={styles.picture} />
        <Text style={styles.label}>上传作品</Text>
      </Pressable>
      <Pressable style={styles.drafts} onPress={openDrafts}>
        <Text style={styles.draftsTitle}>草稿箱</Text>
        {draftNum > 0 && (
          <View style={styles.badge}>
            <Text style={styles.count}>{draftNum}</Text>
          </View>
        )}
      </Pressable>
    </View>
  )
}

const textColor = '#313131'

/**
 * The tiles span 75 to 325 and 425 to 675, which leaves equal margins on a width of 750 rpx, as do
 * the drafts with 40 + 670 + 40. The drafts row ends 128 above the bottom space and the tiles
 * start at 260, so they don't touch. The badge's minimum width equals its height, and its radius
 * is half of that: a single digit sits in a circle, and longer numbers stretch it to a pill.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: '#fff' },
  close: { position: 'absolute', top: common.topBarHeight, paddingHorizontal: rpx(30), paddingVertical: rpx(18) },
  closeIcon: { width: rpx(54), height: rpx(54) },
  tile: { position: 'absolute', bottom: common.bottomSpace + rpx(260), width: rpx(250), alignItems: 'center' },
  recipe: { left: rpx(75) },
  dish: { left: rpx(425) },
  picture: { width: rpx(250), height: rpx(250) },
  label: { fontSize: rpx(28), color: textColor },
  drafts: {
    position: 'absolute',
    left: rpx(40),
    bottom: common.bottomSpace,
    width: rpx(670),
    height: rpx(128),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: rpx(2),
    borderTopColor: '#F5F7F9',
  },
  draftsTitle: { fontSize: rpx(34), color: textColor },
  badge: {
    position: 'absolute',
    top: rpx(25),
    left: rpx(396),
    minWidth: rpx(32),
    height: rpx(32),
    paddingHorizontal: rpx(8),
    borderRadius: rpx(16),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E98B71',
  },
  count: { fontSize: rpx(20), color: '#fff' },
})
