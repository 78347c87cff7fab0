import type { List } from 'immutable'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { EducationDegree } from './degreeModel'

interface DegreeChipsProps {
  itemsData: List<Immutable<EducationDegree>>
  /** The id of the chosen level; 0 for none. */
  value: number
  onPress(degree: Immutable<EducationDegree>): void
}

/** The levels of lessons, one of which can be chosen. */
export const DegreeChips = ({ itemsData, value, onPress }: DegreeChipsProps) => (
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

const GROUND = '#EFEDEB'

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
  chosen: { borderColor: GROUND, backgroundColor: GROUND },
  title: { fontSize: 14, color: '#999' },
  chosenTitle: { color: '#000' },
})
