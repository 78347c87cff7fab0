import { Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'

interface AvatarProps {
  clientId: number
  name?: string
  image?: string
  width?: number
  style?: StyleProp<ViewStyle>
}

/** Use `RoundImage` for a profile picture without a link to the user's page. */
export const Avatar = ({ clientId, name, image, width = rpx(70), style }: AvatarProps) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={name}
    style={style}
    onPress={() => page.go(`/client/${clientId}`)}
  >
    <RoundImage image={image} width={width} />
  </Pressable>
)
