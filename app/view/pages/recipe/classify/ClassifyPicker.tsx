import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { ClassifyPath } from '../recipeTypes'
import { ClassifyPickerPanel } from './ClassifyPickerPanel'
import { OTHER_CLASSIFY_ID } from './otherClassify'
import type { ClassifyNodes } from './recipeClassifyModel'

interface ClassifyPickerProps {
  itemsData: ClassifyNodes
  value: Immutable<ClassifyPath>
  onChange(path: Immutable<ClassifyPath>): void
  /** Called when the user taps before the categories are loaded. Resolves to the categories. */
  load(): Promise<ClassifyNodes>
  style?: StyleProp<ViewStyle>
}

/** Shows the category of a recipe. A tap opens a panel to choose another one. */
export function ClassifyPicker({ itemsData, value, onChange, load, style }: ClassifyPickerProps) {
  const open = async () => {
    const nodes = itemsData.isEmpty() ? await page.loadBeforeOpening(load()) : itemsData
    if (nodes?.size) page.showView(<ClassifyPickerPanel itemsData={nodes} value={value} onChange={onChange} />)
  }
  return (
    <TouchableOpacity accessibilityRole="button" style={[styles.box, style]} onPress={open}>
      <Text numberOfLines={1} style={styles.text}>
        {formatClassifyPath(value)}
      </Text>
      <SignedImage source={images.client.accessory} style={styles.arrow} contentFit="contain" />
    </TouchableOpacity>
  )
}

function formatClassifyPath(path: Immutable<ClassifyPath>) {
  if (path.size !== 3) return '选择准确的分类可得到更多推荐'
  if (path.last()?.get('classifyId') === OTHER_CLASSIFY_ID) return '找不到我想要的分类'
  return path.map((entry) => entry.get('classifyName')).join('-')
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    marginHorizontal: 15,
    paddingHorizontal: 10,
    borderWidth: 1 / common.pixelRatio,
    borderColor: '#d8d8d8',
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  text: { flex: 1, fontSize: 16, color: '#999' },
  arrow: { width: 19, height: 19 },
})
