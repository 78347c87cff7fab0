import { StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import type { ListCellProps } from '@/components/ui/ListView'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { MoodShowEntry } from './moodTypes'

/** A row in the list of all users' moods. */
export const MoodFloorCell = ({ data }: ListCellProps<Immutable<MoodShowEntry>>) => (
  <View style={styles.row}>
    <Avatar clientId={data.get('clientId')} name={data.get('clientName')} image={data.get('clientImage')} width={38} />
    <View style={styles.words}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {data.get('clientName')}
        </Text>
        <Text style={styles.floor}>{data.get('floor')}楼 </Text>
      </View>
      <Text style={styles.mood}>{data.get('mood')}</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 10, paddingHorizontal: 15 },
  words: { flex: 1, marginLeft: 10 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  name: { flexShrink: 1, fontSize: 14, color: colors.black31 },
  floor: { flexShrink: 0, fontSize: 12, color: '#999' },
  mood: { marginTop: 4, fontSize: 13, lineHeight: 19, color: '#999' },
})
