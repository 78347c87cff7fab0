import type { List } from 'immutable'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { ExpertBadge } from './ExpertBadge'

/** A user who has liked a piece of content, or has rewarded it with a virtual tip. */
export interface AvatarItem {
  key?: number | string
  clientId?: number
  name: string
  image?: string
  /** Some lists have the profile picture in this field instead of `image`. */
  clientImage?: string
  /** Page that opens when the row is pressed. Defaults to the user's page. */
  link?: string
  /** 1 if the user is a recognized expert. */
  isMaster?: number
}

interface AvatarListProps {
  itemsData: List<Immutable<AvatarItem>>
  style?: StyleProp<ViewStyle>
}

export const AvatarList = ({ itemsData, style }: AvatarListProps) => (
  <View style={style}>
    {itemsData.map((user) => (
      <AvatarRow key={user.get('key') ?? user.get('clientId')} data={user} />
    ))}
  </View>
)

export const AvatarRow = ({ data }: { data: Immutable<AvatarItem> }) => (
  <Pressable style={styles.row} onPress={() => page.go(data.get('link') || `/client/${data.get('clientId')}`)}>
    <RoundImage image={data.get('image') || data.get('clientImage')} width={rpx(80)} />
    <Text numberOfLines={1} style={styles.name}>
      {data.get('name')}
    </Text>
    <ExpertBadge isMaster={data.get('isMaster')} />
    <View style={styles.line} />
  </Pressable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(100),
    paddingHorizontal: rpx(30),
    backgroundColor: '#fff',
  },
  name: { maxWidth: rpx(350), marginHorizontal: rpx(20), fontSize: rpx(26), color: colors.black31 },
  line: {
    position: 'absolute',
    left: rpx(90),
    right: 0,
    bottom: 0,
    height: 1 / common.pixelRatio,
    backgroundColor: colors.grayB,
  },
})
