import { Pressable, StyleSheet } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { FollowButton } from './FollowButton'

export interface FollowableUser {
  key: number
  clientId: number
  name: string
  image: string
  isFollow: number
}

/**
 * A list row for a user, with a follow button. The button sends no request itself: the list's `action` gets the row's
 * key, and has to follow or unfollow the user, e.g. by calling `followRowUser`.
 */
export function FollowClientCell({
  data,
  index,
  action,
}: ListCellProps<Immutable<FollowableUser>, (key: RowKey) => void>) {
  const isFollowed = Boolean(data.get('isFollow'))
  return (
    <Pressable
      style={[styles.row, index > 0 && styles.line]}
      onPress={() => page.go(`/client/${data.get('clientId')}`)}
    >
      <RoundImage image={data.get('image')} width={rpx(90)} />
      <Text numberOfLines={1} style={styles.name}>
        {data.get('name')}
      </Text>
      <FollowButton
        title="+ 关注"
        clientId={data.get('clientId')}
        isFollow={isFollowed}
        style={[styles.button, isFollowed && styles.followed]}
        titleStyle={!isFollowed && styles.title}
        onPress={() => action(data.get('key'))}
      />
    </Pressable>
  )
}

const FOLLOW_BUTTON_COLOR = '#FA947E'

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(150),
    marginHorizontal: rpx(30),
  },
  line: { borderTopWidth: 1 / common.pixelRatio, borderColor: colors.grayB },
  name: { flex: 1, marginHorizontal: rpx(24), fontSize: rpx(30), color: colors.black31 },
  button: { width: rpx(124), borderColor: FOLLOW_BUTTON_COLOR },
  followed: { borderColor: '#D8D8D8', backgroundColor: '#fff' },
  title: { color: FOLLOW_BUTTON_COLOR },
})
