import { Pressable, ScrollView } from 'react-native'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
export const ScrollTabStrip = ({ itemsData, selectedIndex, onPress }: any) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} style={{ height: rpx(88) }}>
    {itemsData.map((item: any, i: number) => (
      <Pressable
        key={item.get('key')}
        onPress={() => onPress(i)}
        style={{ paddingHorizontal: rpx(20), justifyContent: 'center' }}
      >
        <Text
          style={{
            fontSize: i === selectedIndex ? rpx(34) : rpx(28),
            fontWeight: i === selectedIndex ? 'bold' : '300',
          }}
        >
          {item.get('title')}
        </Text>
      </Pressable>
    ))}
  </ScrollView>
)
