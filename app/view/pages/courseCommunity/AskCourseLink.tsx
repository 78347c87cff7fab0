import { StyleSheet, TouchableOpacity } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

/** A link below the homework and rating forms. It opens the page where users can ask questions about the course. */
export const AskCourseLink = ({ contentId }: { contentId: string }) => (
  <TouchableOpacity style={styles.row} onPress={() => page.go(`/universityFaqList?contentId=${contentId}`)}>
    <SignedImage source={images.new.question} tintColor="#999" style={styles.icon} />
    <Text style={styles.text}>如对本课程有提问，请点击此处留言</Text>
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(12), padding: rpx(30), backgroundColor: '#fff' },
  icon: { width: rpx(36), height: rpx(36) },
  text: { fontSize: rpx(28), color: '#999' },
})
