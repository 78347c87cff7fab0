import type { List } from 'immutable'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { Community } from './communityModel'

interface TopicChipsProps {
  itemsData: List<Immutable<Community>>
  /** Id of the selected topic; 0 if none is selected. */
  value: number
  onChange(communityId: number, name: string): void
}

/** Buttons for choosing the topic of a post. Tapping the selected topic again deselects it. */
export const TopicChips = ({ itemsData, value, onChange }: TopicChipsProps) => (
  <View style={styles.chips}>
    {itemsData.map((topic) => {
      const communityId = topic.get('communityId')
      const isChosen = communityId === value
      return (
        <TouchableOpacity
          key={communityId}
          accessibilityRole="button"
          accessibilityState={{ selected: isChosen }}
          style={[styles.chip, isChosen && styles.chosen]}
          onPress={() => onChange(isChosen ? 0 : communityId, topic.get('name'))}
        >
          <Text style={[styles.name, isChosen && styles.chosenName]}>{topic.get('name')}</Text>
        </TouchableOpacity>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: 15, paddingBottom: 15 },
  chip: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1 / common.pixelRatio,
    borderColor: '#D8D8D8',
    borderRadius: 16,
  },
  chosen: { borderColor: colors.orangeA },
  name: { fontSize: 14, color: '#999' },
  chosenName: { color: colors.orangeA },
})
