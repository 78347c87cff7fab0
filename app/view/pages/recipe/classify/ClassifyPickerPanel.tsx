import { useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { ClassifyNode, ClassifyPath } from '../recipeTypes'
import { otherClassifyPath } from './otherClassify'
import type { ClassifyNodes } from './recipeClassifyModel'

interface ClassifyPickerPanelProps extends OverlayProps {
  itemsData: ClassifyNodes
  value: Immutable<ClassifyPath>
  onChange(path: Immutable<ClassifyPath>): void
}

type Node = Immutable<ClassifyNode>

const findNodeOrFirst = (nodes?: ClassifyNodes, classifyId?: number) =>
  nodes?.find((node) => node.get('classifyId') === classifyId) ?? nodes?.first()

/** A full-screen panel to choose a category. Each level of the category tree has a column. */
export function ClassifyPickerPanel({ itemsData, value, onChange, _viewNode }: ClassifyPickerPanelProps) {
  const [ids, setIds] = useState(() => value.map((entry) => entry.get('classifyId')).toArray())
  const first = findNodeOrFirst(itemsData, ids[0])
  const second = findNodeOrFirst(first?.get('list'), ids[1])

  const close = () => page.hideView(_viewNode)
  const choose = (path: Immutable<ClassifyPath>) => {
    onChange(path)
    close()
  }
  const chooseNode = (third: Node) => {
    const path = [first, second, third].flatMap((node) =>
      node ? { classifyId: node.get('classifyId'), classifyName: node.get('name') } : [],
    )
    choose(toImmutable(path))
  }

  return (
    <View style={styles.panel}>
      <NavBar title="自定义分类" left={{ type: 'back', onPress: close }} />
      <TouchableOpacity accessibilityRole="button" style={styles.none} onPress={() => choose(otherClassifyPath)}>
        <Text style={styles.noneText}>找不到我想要的分类</Text>
      </TouchableOpacity>
      <View style={styles.columns}>
        <Column
          nodes={itemsData}
          selected={first}
          onPress={(node) => node !== first && setIds([node.get('classifyId')])}
          style={styles.left}
          selectedStyle={styles.leftSelected}
          selectedNameStyle={styles.leftName}
        />
        <Column
          key={first?.get('classifyId')}
          nodes={first?.get('list')}
          selected={second}
          onPress={(node) => first && setIds([first.get('classifyId'), node.get('classifyId')])}
          style={styles.middle}
          selectedStyle={styles.middleSelected}
        />
        <Column key={`of ${second?.get('classifyId')}`} nodes={second?.get('list')} onPress={chooseNode} />
      </View>
    </View>
  )
}

interface ColumnProps {
  nodes?: ClassifyNodes
  selected?: Node
  onPress(node: Node): void
  style?: StyleProp<ViewStyle>
  selectedStyle?: StyleProp<ViewStyle>
  selectedNameStyle?: StyleProp<TextStyle>
}

const Column = ({ nodes, selected, onPress, style, selectedStyle, selectedNameStyle }: ColumnProps) => (
  <PageScrollView style={[styles.column, style]}>
    {nodes?.map((node) => (
      <TouchableOpacity
        key={node.get('classifyId')}
        accessibilityRole="button"
        style={[styles.row, node === selected && selectedStyle]}
        onPress={() => onPress(node)}
      >
        <Text numberOfLines={1} style={[styles.name, node === selected && selectedNameStyle]}>
          {node.get('name')}
        </Text>
      </TouchableOpacity>
    ))}
  </PageScrollView>
)

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: '#fff' },
  none: { alignItems: 'center', paddingVertical: 15 },
  noneText: { fontSize: 14, color: '#999' },
  columns: { flex: 1, flexDirection: 'row' },
  column: { flex: 1 },
  left: { backgroundColor: '#F2F2F4' },
  leftSelected: { backgroundColor: '#E8E8E9' },
  leftName: { color: colors.orangeA },
  middle: { backgroundColor: '#F8F8FA' },
  middleSelected: { backgroundColor: '#fff' },
  row: { height: 50, justifyContent: 'center', paddingHorizontal: 10 },
  name: { fontSize: 16, color: colors.black31 },
})
