import { StyleSheet, TouchableOpacity } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const FOREGROUND_COLOR = '#8A6656'

/** Opens the ranking of students by how often they have handed in successful homework. */
export const TopStudentBanner = () => (
  <TouchableOpacity style={styles.box} onPress={() => page.go('/rank?type=dish')}>
    <SignedImage source={pictures.signRankIcon} tintColor={FOREGROUND_COLOR} style={styles.icon} />
    <Text style={styles.title}>学霸排行榜</Text>
    <Text style={styles.more}>查看</Text>
    <SignedImage source={images.common.arrow} tintColor={FOREGROUND_COLOR} style={styles.arrow} />
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rpx(12),
    width: rpx(678),
    height: rpx(80),
    marginTop: rpx(24),
    marginHorizontal: rpx(36),
    paddingHorizontal: rpx(24),
    borderRadius: rpx(8),
    backgroundColor: '#FCF4F1',
  },
  icon: { width: rpx(40), height: rpx(40) },
  title: { flex: 1, color: FOREGROUND_COLOR },
  more: { fontSize: rpx(26), color: FOREGROUND_COLOR },
  arrow: { width: rpx(24), height: rpx(24) },
})
