import { Image } from 'expo-image'
import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { dialog } from '@/core/dialog/dialog'
import { usePageNavigation } from '@/core/functionPage/usePageNavigation'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { SlideModal } from './SlideModal'

interface AddModalProps {
  isVisible: boolean
  /** The sheet never hides itself: its page does, here. */
  onHide: () => void
  /** How many recipe drafts the user has. */
  draftNum?: number
}

/** The sheet from which a user starts to publish. */
export const AddModal = memo(function AddModal({ isVisible, onHide, draftNum = 0 }: AddModalProps) {
  const { go } = usePageNavigation()
  const publish = (address: string) => {
    onHide()
    dialog.openCommentWarn(() => go(address))
  }
  const openDrafts = () => {
    onHide()
    go('draft')
  }
  return (
    <SlideModal visible={isVisible} fades onDismiss={onHide}>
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
    </SlideModal>
  )
})

const text = '#313131'

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: '#fff' },
  close: { position: 'absolute', top: common.topBarHeight, paddingHorizontal: rpx(30), paddingVertical: rpx(18) },
  closeIcon: { width: rpx(54), height: rpx(54) },
  tile: { position: 'absolute', bottom: common.bottomSpace + rpx(260), width: rpx(250), alignItems: 'center' },
  recipe: { left: rpx(75) },
  dish: { left: rpx(425) },
  picture: { width: rpx(250), height: rpx(250) },
  label: { fontSize: rpx(28), color: text },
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
  draftsTitle: { fontSize: rpx(34), color: text },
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
