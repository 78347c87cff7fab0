import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { useCurrentUserId } from '@/core/session/useCurrentUserId'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'

interface ContestEntryCellProps extends ListCellProps<ImmutableActivityEntry> {
  /** Called with the entry's key when the user votes for it. */
  like?(key: number): void
}

/** Card for an entry of a contest. Users can't vote for their own entries: these show only the number of votes. */
export function ContestEntryCell({ data, like }: ContestEntryCellProps) {
  const isOwn = data.get('clientId') === useCurrentUserId()
  return (
    <Pressable style={styles.card} onPress={() => page.go(data.get('link'))}>
      <ScaleImage image={data.get('coverImage')} width={rpx(330)} scale={1} style={styles.cover} />
      <Text numberOfLines={2} style={styles.summary}>
        {data.get('coverSummary')}
      </Text>
      <View style={[styles.foot, isOwn && styles.own]}>
        {isOwn ? (
          <VoteCount data={data} isActive />
        ) : (
          <>
            <RoundImage image={data.get('clientImage')} width={rpx(40)} />
            <Text numberOfLines={1} style={styles.name}>
              {data.get('clientName')}
            </Text>
            <Pressable accessibilityLabel="投票" hitSlop={8} onPress={() => like?.(data.get('key'))}>
              <VoteCount data={data} isActive={Boolean(data.get('hasNormalVote'))} />
            </Pressable>
          </>
        )}
      </View>
    </Pressable>
  )
}

function VoteCount({ data, isActive }: { data: ImmutableActivityEntry; isActive: boolean }) {
  const color = isActive ? colors.orangeA : '#999'
  return (
    <View style={styles.votes}>
      <SignedImage source={isActive ? images.new.likeActive : images.new.like} tintColor={color} style={styles.icon} />
      <Text style={{ fontSize: rpx(24), color }}>{data.get('normalVoteNum')}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: rpx(330),
    marginTop: rpx(30),
    marginLeft: rpx(30),
    borderWidth: 1 / common.pixelRatio,
    borderColor: '#E8E8E8',
    borderRadius: rpx(8),
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  cover: { borderTopLeftRadius: rpx(8), borderTopRightRadius: rpx(8) },
  summary: {
    height: rpx(80),
    marginTop: rpx(12),
    marginHorizontal: rpx(16),
    fontSize: rpx(28),
    lineHeight: rpx(40),
    fontWeight: 'bold',
  },
  foot: { flexDirection: 'row', alignItems: 'center', gap: rpx(10), height: rpx(70), paddingHorizontal: rpx(16) },
  own: { justifyContent: 'center' },
  name: { flex: 1, fontSize: rpx(24), color: '#999' },
  votes: { flexDirection: 'row', alignItems: 'center', gap: rpx(6) },
  icon: { width: rpx(32), height: rpx(32) },
})
