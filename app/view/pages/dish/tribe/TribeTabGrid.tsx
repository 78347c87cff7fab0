import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

interface TabData {
  title: string
  icon: number
}

interface TribeTabGridProps<Item extends TabData> {
  itemsData: readonly Item[]
  selected: Item
  onChange(item: Item): void
}

export const TribeTabGrid = <Item extends TabData>({ itemsData, selected, onChange }: TribeTabGridProps<Item>) => (
  <View style={styles.grid}>
    {itemsData.map((item) => (
      <Pressable
        key={item.title}
        accessibilityRole="tab"
        aria-selected={item === selected}
        style={[styles.tab, item === selected && styles.selected]}
        onPress={() => onChange(item)}
      >
        <ScaleImage image={item.icon} width={40} scale={1} />
        <Text style={styles.title}>{item.title}</Text>
      </Pressable>
    ))}
  </View>
)

const MARGIN = 10

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    paddingVertical: MARGIN,
    backgroundColor: '#fff',
  },
  tab: {
    width: Math.floor(common.size.width / 3 - 30),
    height: 70,
    marginHorizontal: MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
  },
  selected: { backgroundColor: '#EEEDEB' },
  title: { fontSize: 13, color: common.color.defaultFontColor },
})
