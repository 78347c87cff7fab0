import { View } from 'react-native'
import { Text } from '@/core/style/Text'
export const SearchBar = ({ style }: any) => (
  <View
    style={[
      { height: 36, borderRadius: 4, backgroundColor: '#F0F0EF', justifyContent: 'center', paddingHorizontal: 10 },
      style,
    ]}
  >
    <Text style={{ color: '#949494', fontSize: 15 }}>搜索食谱/食材</Text>
  </View>
)
