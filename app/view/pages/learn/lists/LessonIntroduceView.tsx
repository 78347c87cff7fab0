import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { settings } from '@/core/settings'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const encodedSlogan = ['在微信里也能上课', '分享给自己，随时打开'].map(encodeURIComponent).join('.')
const TITLE_PICTURE_URL = `${settings.imageUrl}/banner.${encodedSlogan}.clapper-board?592X178`
const CHAT_PICTURE_URL = `${settings.imageUrl}/lessonChat?340X652`

function share() {
  shareSDK.setConfig({ title: '我的课程', path: 'pages/myCourse' })
  shareSDK.share('wechat', 'program')
}

/**
 * Explains how users can watch their courses in WeChat. The button at the bottom shares a link to the courses in a
 * WeChat chat.
 */
export const LessonIntroduceView = () => (
  <View style={styles.page}>
    <NavBar left={{ type: 'back' }} />
    <ScrollView contentContainerStyle={styles.content}>
      <ScaleImage image={TITLE_PICTURE_URL} width={rpx(592)} />
      <Text style={styles.text}>点击底部【去微信上课】，分享到任意微信聊天窗口{'\n'}打开点击使用当前账号登陆即可</Text>
      <ScaleImage image={CHAT_PICTURE_URL} width={rpx(340)} />
    </ScrollView>
    <View style={styles.bar}>
      <Pressable accessibilityRole="button" style={styles.button} onPress={share}>
        <SignedImage source={pictures.naviWxShareIcon} style={styles.icon} />
        <Text style={styles.label}>去微信上课</Text>
      </Pressable>
    </View>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { alignItems: 'center', gap: rpx(50), paddingVertical: rpx(40) },
  text: { fontSize: rpx(28), lineHeight: rpx(46), textAlign: 'center', color: colors.black31 },
  bar: { height: rpx(100) + common.bottomSpace, paddingTop: rpx(10), paddingHorizontal: rpx(30) },
  button: {
    flexDirection: 'row',
    height: rpx(80),
    borderRadius: rpx(8),
    alignItems: 'center',
    justifyContent: 'center',
    gap: rpx(12),
    backgroundColor: '#2BA246',
  },
  icon: { width: rpx(44), height: rpx(44), tintColor: '#fff' },
  label: { fontSize: rpx(32), color: '#fff' },
})
