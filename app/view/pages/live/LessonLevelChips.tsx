import type { List } from 'immutable'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { EducationDegree } from './degreeModel'

interface LessonLevelChipsProps {
  itemsData: List<Immutable<EducationDegree>>
  /** Id of the selected level; 0 if none is selected. */
  value: number
  onPress(degree: Immutable<EducationDegree>): void
}

export const LessonLevelChips = ({ itemsData, value, onPress }: LessonLevelChipsProps) => (
  <View style={styles.chips}>
    {itemsData.map((degree) => {
      const id = degree.get('educationDegreeId')
      const isChosen = id === value
      return (
        <TouchableOpacity
          key={id}
          accessibilityRole="button"
          accessibilityState={{ selected: isChosen }}
          style={[styles.chip, isChosen && styles.chosen]}
          onPress={() => onPress(degree)}
        >
          <Text style={[styles.title, isChosen && styles.chosenTitle]}>{degree.get('title')}</Text>
        </TouchableOpacity>
      )
    })}
  </View>
)

const SELECTED_COLOR = '#EFEDEB'

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: '#ccc',
  },
  chosen: { borderColor: SELECTED_COLOR, backgroundColor: SELECTED_COLOR },
  title: { fontSize: 14, color: '#999' },
  chosenTitle: { color: '#000' },
})
