import { ScrollView, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { rpx } from '@/core/style/rpx'
export const Banner = ({ itemsData, width, scale, style }: any) => (
  <View style={[{ marginTop: rpx(20) }, style]}>
    <ScrollView horizontal pagingEnabled>
      {itemsData.map((item: any) => (
        <View key={item.get('key')} style={{ width: rpx(750), alignItems: 'center' }}>
          <ScaleImage image={item.get('image')} width={width} scale={scale} style={{ borderRadius: rpx(8) }} />
        </View>
      ))}
    </ScrollView>
  </View>
)
