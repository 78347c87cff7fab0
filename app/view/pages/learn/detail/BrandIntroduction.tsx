import { Image } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const courseCategories = [
  { label: '蛋糕', categoryId: 10163, picture: 'cake-berry' },
  { label: '甜点', categoryId: 10162, picture: 'glass-cocoa' },
  { label: '面包', categoryId: 10164, picture: 'croissant' },
  { label: '中式面点', categoryId: 10166, picture: 'moon-cake' },
]

export const BrandIntroduction = () => (
  <View style={styles.band}>
    <Image source={pictures.loginLogo} style={styles.logo} contentFit="contain" />
    <Text style={styles.text}>
      Panquo学堂，是由Panquo推出的课程品牌，通过官方自制的教学视频，用科学的烘焙配方、细致的步骤讲解、贴心的答疑服务，在家也能轻松烘焙！
    </Text>
    <View style={styles.categories}>
      {courseCategories.map(({ label, categoryId, picture }) => (
        <Pressable
          key={categoryId}
          style={styles.category}
          onPress={() => page.go(`/university?categoryId=${categoryId}`)}
        >
          <SignedImage source={{ uri: `${settings.imageUrl}/tile.${picture}.1?160X160` }} style={styles.icon} />
          <Text style={styles.label}>{label}</Text>
        </Pressable>
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  band: { alignItems: 'center', paddingHorizontal: rpx(36), paddingVertical: rpx(50), backgroundColor: '#fff' },
  logo: { width: rpx(260), height: rpx(145) },
  text: { marginTop: rpx(30), fontSize: rpx(26), lineHeight: rpx(42), color: '#999' },
  categories: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-between', marginTop: rpx(36) },
  category: { alignItems: 'center' },
  icon: { width: rpx(100), height: rpx(100) },
  label: { marginTop: rpx(12), fontSize: rpx(24), color: colors.black31 },
})
