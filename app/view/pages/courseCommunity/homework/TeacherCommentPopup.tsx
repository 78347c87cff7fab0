import { StyleSheet, TouchableOpacity, View } from 'react-native'
import type { CommentFloor } from '@/components/content/commentModel'
import { RoundImage } from '@/components/ui/RoundImage'
import { SlideModal } from '@/components/ui/SlideModal'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'

interface TeacherCommentPopupProps {
  visible: boolean
  comment: Immutable<CommentFloor>
  onClose(): void
}

export const TeacherCommentPopup = ({ visible, comment, onClose }: TeacherCommentPopupProps) => (
  <SlideModal visible={visible} fades onDismiss={onClose}>
    <View style={styles.layer}>
      <View style={styles.card}>
        <View style={styles.head}>
          <RoundImage image={comment.get('clientImage')} width={rpx(100)} style={styles.avatar} />
          <Text style={styles.title}>导师点评了你的作业</Text>
        </View>
        <View style={styles.words}>
          <Text numberOfLines={4} style={styles.text}>
            {comment.get('text')}
          </Text>
        </View>
      </View>
      <TouchableOpacity accessibilityLabel="关闭" style={styles.close} onPress={onClose}>
        <SignedImage source={pictures.closeIcon} tintColor="#fff" style={styles.icon} />
      </TouchableOpacity>
    </View>
  </SlideModal>
)

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.5),
  card: { width: rpx(610), borderRadius: rpx(24), backgroundColor: '#fff', overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: rpx(24), padding: rpx(30), backgroundColor: colors.orangeA },
  avatar: { borderWidth: 2, borderColor: '#fff' },
  title: { fontSize: rpx(32), fontWeight: 'bold', color: '#fff' },
  // The padding is on this view, not on the text inside: with `numberOfLines`, a browser would show the top of the next
  // line in the text's own padding.
  words: { margin: rpx(36), padding: rpx(24), borderRadius: rpx(12), backgroundColor: '#FFE8AF' },
  text: { fontSize: rpx(28), lineHeight: rpx(44) },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: rpx(72),
    height: rpx(72),
    marginTop: rpx(40),
    borderWidth: 1,
    borderColor: '#fff',
    borderRadius: rpx(36),
  },
  icon: { width: rpx(40), height: rpx(40) },
})
