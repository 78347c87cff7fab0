import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ExpertBadge } from '@/components/content/ExpertBadge'
import { FollowButton } from '@/components/content/FollowButton'
import { RoundImage } from '@/components/ui/RoundImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Recipe } from '../recipe'

interface AuthorRowProps {
  recipe: Recipe
  followAndUnFollow(): void
  style?: StyleProp<ViewStyle>
}

export const AuthorRow = ({ recipe, followAndUnFollow, style }: AuthorRowProps) => (
  <Pressable style={[styles.row, style]} onPress={() => page.go(`/client/${recipe.get('clientId')}`)}>
    <RoundImage image={recipe.get('clientImage')} width={rpx(54)} />
    <Text numberOfLines={1} style={styles.name}>
      {recipe.get('clientName')}
    </Text>
    <ExpertBadge isMaster={recipe.get('isMaster')} />
    <View style={styles.space} />
    <FollowButton
      clientId={recipe.get('clientId')}
      isFollow={recipe.get('visitClient').get('isFollow')}
      style={styles.follow}
      onPress={followAndUnFollow}
    />
  </Pressable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: rpx(30) },
  name: { maxWidth: rpx(370), marginHorizontal: rpx(16), fontSize: rpx(28), color: colors.black31 },
  space: { flex: 1 },
  follow: { width: rpx(116), height: rpx(54) },
})
