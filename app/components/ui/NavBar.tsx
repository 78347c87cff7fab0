import { TouchableOpacity, View } from 'react-native'
import { page } from '@/core/page/page'
import { Text } from '@/core/style/Text'
export interface NavBarButton {
  type?: 'back'
  title?: string
  onPress?: () => void
}
export function NavBar({ title, left }: { title?: string; left?: NavBarButton; right?: NavBarButton }) {
  return (
    <View style={{ flexDirection: 'row', height: 44, alignItems: 'center', backgroundColor: '#fff' }}>
      {left && (
        <TouchableOpacity style={{ padding: 15 }} onPress={left.onPress ?? (() => page.back())}>
          <Text>返回</Text>
        </TouchableOpacity>
      )}
      <Text>{title}</Text>
    </View>
  )
}
