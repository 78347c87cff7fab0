import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const messageTypeTexts = [
  ['导师回复', '你的提问有了回答，马上就知道'],
  ['课程更新', '新的一课上线，不会错过'],
]

/**
 * Shown to users who get the app's messages in WeChat: describes these messages, with a button to unbind the account.
 */
export const WechatMessagesDetails = ({ onUnbind }: { onUnbind(): void }) => (
  <View style={styles.page}>
    <NavBar title="开通服务号" left={{ type: 'back' }} />
    <PageScrollView contentContainerStyle={styles.content}>
      <SignedImage source={pictures.serviceAccount} style={styles.picture} />
      <Text style={styles.title}>你已开通Panquo服务号</Text>
      {messageTypeTexts.map(([title, text]) => (
        <View key={title} style={styles.card}>
          <Text style={styles.cardTitle}>{title}</Text>
          <Text style={styles.text}>{text}</Text>
        </View>
      ))}
      <TouchableOpacity style={styles.unbind} onPress={onUnbind}>
        <Text style={styles.text}>解除绑定</Text>
      </TouchableOpacity>
    </PageScrollView>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#EDF5FD' },
  content: { alignItems: 'center', paddingBottom: rpx(40) },
  picture: { width: rpx(560), height: rpx(400), marginVertical: rpx(60) },
  title: { marginBottom: rpx(40), fontSize: rpx(36), fontWeight: 'bold', color: colors.black31 },
  card: {
    width: rpx(660),
    marginBottom: rpx(20),
    padding: rpx(30),
    borderRadius: rpx(16),
    backgroundColor: '#fff',
  },
  cardTitle: { marginBottom: rpx(10), fontSize: rpx(30), color: colors.black31 },
  text: { fontSize: rpx(26), color: common.color.lightgrayFontColor },
  unbind: { width: rpx(200), height: rpx(100), marginTop: rpx(60), alignItems: 'center', justifyContent: 'center' },
})
