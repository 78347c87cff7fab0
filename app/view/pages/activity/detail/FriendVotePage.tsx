import { useEffect } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HtmlNoticeDialog } from '@/components/content/HtmlNoticeDialog'
import { getListProps, ListView } from '@/components/ui/ListView'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { NavBar } from '@/components/ui/NavBar'
import { ScaleImage } from '@/core/image/ScaleImage'
import { useQueuePrompt } from '@/core/overlay/useQueuePrompt'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { AssistRankCell } from '../cells/AssistRankCell'
import { getOwnEntriesPlaceholder } from '../getOwnEntriesPlaceholder'
import { shownRulesStorage } from './shownRulesStorage'

interface FriendVotePageProps extends ActivityPageProps {
  /** Opens the user's own entry, for which friends can vote. Creates the entry if there is none. */
  assist(): unknown
}

const getArtworkUrl = (line: string, what: string) =>
  `${settings.imageUrl}/banner.${encodeURIComponent('好友助力')}.${encodeURIComponent(line)}.${what}?750X420`

const ovenPrizeLook = {
  background: 'rgb(255,245,214)',
  image: getArtworkUrl('赢走心仪的烤箱', 'baguette-bread.red-heart.wrapped-gift'),
}
const mixerPrizeLook = {
  background: '#fbd559',
  image: getArtworkUrl('赢走心仪的厨师机', 'bagel.party-popper.wrapped-gift'),
}

/** Page of an activity in which users ask their friends to vote for them. The user with the most votes wins. */
export function FriendVotePage({ activityData, componentData, clientComponentData, assist }: FriendVotePageProps) {
  const placeholder = getOwnEntriesPlaceholder(clientComponentData)
  const [join, isJoining] = useOneAtATime(placeholder ? () => placeholder.onPress?.() : assist)
  const leaderboard = getListProps(componentData)
  const look = activityData.get('activityAwardType') === Kind.FRIEND_ASSIST ? ovenPrizeLook : mixerPrizeLook
  const own = clientComponentData.get('data').first()
  const isFirst = own?.get('clientId') === componentData.get('data').first()?.get('clientId')
  const html = activityData.get('activityIntroduce')
  const rules = <HtmlNoticeDialog title="活动规则" html={html} />
  const prompt = useQueuePrompt()

  const id = activityData.get('contentId')
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only once for each activity
  useEffect(() => {
    shownRulesStorage.has(id).then((isShown) => {
      if (isShown) return
      prompt(() => {
        shownRulesStorage.add(id)
        return rules
      })
    })
  }, [id])

  const header = () => (
    <>
      <ScaleImage image={look.image} width={common.size.width} scale={420 / 750} />
      <TouchableOpacity style={styles.rules} onPress={() => page.showView(rules)}>
        <Text style={styles.rulesTitle}>活动规则</Text>
      </TouchableOpacity>
      <View style={styles.card}>
        {own && (
          <>
            <Text style={styles.title}>好友助力</Text>
            <Text>
              我的好友助力数：<Text style={styles.number}>{own.get('normalVoteNum')}</Text>
            </Text>
            {!isFirst && (
              <Text>
                还差<Text style={styles.number}>{(own.get('voteRankDistance') ?? 0) + 1}</Text>助力就超过前一名啦！
              </Text>
            )}
          </>
        )}
        <TouchableOpacity disabled={isJoining} style={[styles.join, isJoining && styles.waiting]} onPress={join}>
          <Text style={styles.joinTitle}>{placeholder?.title ?? '我要参加'}</Text>
        </TouchableOpacity>
        <Text style={styles.hint}>点击【我要参加】即可生成专属助力图片</Text>
        <Text style={styles.title}>好友助力榜单</Text>
      </View>
    </>
  )

  return (
    <View style={[styles.page, { backgroundColor: look.background }]}>
      <NavBar title="助力有奖" left={{ type: 'back' }} />
      <ListView
        {...leaderboard}
        // Don't load more pages: the leaderboard on this page shows only the top ten.
        onBottom={undefined}
        cell={AssistRankCell}
        renderHeader={header}
        renderFooter={() => (
          <View style={styles.end}>
            <LoadMoreFooter
              hasMore={leaderboard.hasMore && leaderboard.itemsData.isEmpty()}
              onRetry={leaderboard.hasFailed ? leaderboard.onTop : undefined}
              style={styles.loading}
            />
          </View>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  rules: {
    position: 'absolute',
    top: 12,
    right: 0,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  rulesTitle: { fontSize: 12, color: '#fff' },
  card: {
    alignItems: 'center',
    gap: 10,
    marginTop: rpx(-20),
    marginHorizontal: 15,
    paddingVertical: 20,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: '#fff',
  },
  title: { fontSize: 17, fontWeight: 'bold' },
  number: { color: colors.orangeB },
  join: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 175,
    height: 46,
    marginTop: 10,
    borderRadius: 23,
    backgroundColor: colors.orangeA,
  },
  waiting: { opacity: 0.5 },
  joinTitle: { fontSize: 17, fontWeight: 'bold', color: '#fff' },
  hint: { marginBottom: 15, fontSize: 12, color: '#999' },
  end: {
    minHeight: 20,
    marginHorizontal: 15,
    marginBottom: 30,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: '#fff',
  },
  loading: { width: '100%' },
})
