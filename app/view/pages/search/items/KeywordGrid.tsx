import { Pressable, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

interface KeywordGridProps {
  itemsData: readonly string[]
  onPress(keyword: string): void
}

export const KeywordGrid = ({ itemsData, onPress }: KeywordGridProps) => (
  <View style={styles.grid}>
    {itemsData.map((keyword) => (
      <Pressable key={keyword} accessibilityRole="button" style={styles.cell} onPress={() => onPress(keyword)}>
        <Text numberOfLines={1} style={styles.keyword}>
          {keyword}
        </Text>
      </Pressable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', height: 45, paddingLeft: 35, justifyContent: 'center' },
  keyword: { fontSize: 15, color: colors.black31 },
})
