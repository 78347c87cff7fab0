import { Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { openCommentWarn } from '@/core/panel/openCommentWarn'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

export function InviteOrAnswerBar({ questionId }: { questionId: number }) {
  const openInvitation = () => page.checkLogin(() => page.go(`/answer/invitation/${questionId}`))
  const openAnswerForm = () => page.checkLogin(() => openCommentWarn(() => page.go(`/answer/edit/${questionId}`)))
  return (
    <View style={styles.bar}>
      <BarButton title="邀请回答" icon={pictures.inviteIcon} onPress={openInvitation} />
      <View style={styles.divider} />
      <BarButton title="我来回答" icon={pictures.writeIcon} onPress={openAnswerForm} />
    </View>
  )
}

const BarButton = ({ title, icon, onPress }: { title: string; icon: number; onPress(): void }) => (
  <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
    <SignedImage source={icon} style={styles.icon} tintColor="#999" />
    <Text style={styles.title}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50 + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: colors.grayB,
    backgroundColor: '#fff',
  },
  button: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  divider: { width: 1 / common.pixelRatio, height: 20, backgroundColor: '#d8d8d8' },
  icon: { width: 20, height: 20 },
  title: { fontSize: 16, color: '#999' },
})
