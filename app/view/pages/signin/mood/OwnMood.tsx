import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { AVATAR_WIDTH, FramedAvatar } from './FramedAvatar'
import type { MoodShowEntry } from './moodTypes'

/** The mood that the user has posted, and a short text from the editors that goes with it. */
export const OwnMood = ({ data }: { data: Immutable<MoodShowEntry> }) => (
  <View>
    <View style={styles.top}>
      <View style={styles.side}>
        <View style={styles.bubble}>
          <View style={styles.tail} />
          <Text style={styles.mood}>{data.get('mood')}</Text>
        </View>
      </View>
      <View>
        <FramedAvatar image={data.get('clientImage')} />
      </View>
      <View style={styles.side} />
    </View>
    <View style={styles.pill}>
      <Text numberOfLines={1} style={styles.name}>
        {data.get('clientName')}
      </Text>
    </View>
    <View style={styles.card}>
      <HtmlWebView html={data.get('moodStory')?.get('text')} width={common.size.width - 56} />
      <Text style={styles.signature}>Panquo小编</Text>
    </View>
  </View>
)

const WIDTH_BESIDE_AVATAR = (common.size.width - AVATAR_WIDTH) / 2

const styles = StyleSheet.create({
  /** A row with the speech bubble and the avatar. It grows with the bubble, which would otherwise cover the name. */
  top: { flexDirection: 'row' },
  side: { flex: 1 },
  pill: {
    alignSelf: 'center',
    maxWidth: AVATAR_WIDTH * 2,
    height: 21,
    marginTop: 8,
    paddingHorizontal: 10,
    borderRadius: 10.5,
    justifyContent: 'center',
    backgroundColor: '#000',
  },
  name: { fontSize: 12, color: '#fff' },
  bubble: {
    marginTop: 55,
    marginLeft: 20,
    width: WIDTH_BESIDE_AVATAR - 30,
    padding: 8,
    borderRadius: 8,
    backgroundColor: '#FFE9DD',
  },
  tail: {
    position: 'absolute',
    top: 10,
    right: -4,
    width: 8,
    height: 8,
    transform: [{ rotate: '45deg' }],
    backgroundColor: '#FFE9DD',
  },
  mood: { fontSize: 13, lineHeight: 18, color: colors.blackA },
  card: {
    alignSelf: 'center',
    width: common.size.width - 50,
    marginTop: 20,
    padding: 3,
    borderRadius: 8,
    ...common.shadowStyle,
  },
  signature: { margin: 10, fontSize: 13, textAlign: 'right', color: '#999' },
})
