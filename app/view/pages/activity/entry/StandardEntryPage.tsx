import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { NavBar } from '@/components/ui/NavBar'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import { FootBar } from '../FootBar'
import type { EntryPageProps } from './entryPageProps'

interface StandardEntryPageProps extends EntryPageProps {
  /** Opens the leaderboard, or asks the user to share the activity first. */
  goToRank(): void
}

const { themeColor } = common.color

/** Page of an entry in most kinds of activities. Shows its votes and how many it needs to reach the next rank. */
export function StandardEntryPage({ entry, setShare, vote, goToRank }: StandardEntryPageProps) {
  const share = () => {
    setShare()
    dialog.openShare()
  }
  const color = entry.get('hasNormalVote') ? themeColor : colors.black31
  const join = () => page.go(`/activity/${entry.get('activityContentId') ?? 0}`)
  return (
    <View style={styles.page}>
      <NavBar
        title="Panquo"
        left={{ type: 'back' }}
        right={{ source: images.navigation.share, title: '分享', onPress: share }}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <Pressable onPress={() => page.go(entry.get('link'))}>
          <ScaleImage image={entry.get('coverImage')} width={common.size.width} />
        </Pressable>
        <Text style={styles.title}>{entry.get('coverTitle')}</Text>
        <Text numberOfLines={1} style={styles.summary}>
          {entry.get('coverSummary')}
        </Text>
        <View style={styles.author}>
          <Avatar
            clientId={entry.get('clientId')}
            name={entry.get('clientName')}
            image={entry.get('clientImage')}
            width={40}
          />
          <View>
            <Text>{entry.get('clientName')}</Text>
            <Text style={styles.grey}>{getInterval(entry.get('createTime'))}</Text>
          </View>
        </View>
        <Text style={styles.votes}>
          投票<Text style={styles.number}> {entry.get('normalVoteNum')} </Text>
          距离上一名<Text style={styles.number}> {entry.get('voteRankDistance') ?? 0} </Text>
        </Text>
        <TouchableOpacity style={styles.rank} onPress={goToRank}>
          <SignedImage source={pictures.signRankIcon} tintColor="#fff" style={styles.icon} />
          <Text style={styles.white}>总排行榜</Text>
        </TouchableOpacity>
      </ScrollView>
      <FootBar
        buttons={[
          { title: '支持TA', icon: images.common.support, color, onPress: () => vote() },
          { title: '参与活动', icon: images.navigation.edit, onPress: join },
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: 30 },
  title: { marginTop: 15, marginHorizontal: 13, fontSize: 17, fontWeight: 'bold' },
  summary: { marginTop: 6, marginHorizontal: 13, color: '#999' },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 13 },
  grey: { fontSize: 12, color: '#999' },
  votes: { marginVertical: 15, textAlign: 'center' },
  number: { color: themeColor },
  rank: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 24,
    borderRadius: 20,
    backgroundColor: themeColor,
  },
  icon: { width: 20, height: 20 },
  white: { color: '#fff' },
})
