import type { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { SlideModal } from '@/components/ui/SlideModal'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { MaterialRow } from '../MaterialRow'
import type { MaterialItem } from '../recipe'
import type { MaterialTip } from '../recipeTypes'
import { isUsed, MaterialEditSheet } from './MaterialEditSheet'

interface MaterialEditorProps {
  itemsData: List<Immutable<MaterialItem>>
  /** The usual ingredients, each with the unit of its amount. */
  units: List<Immutable<MaterialTip>>
  /** Gets each change, and the list as it was when that is given up. `isDone`: it is saved. */
  onChange(materials: List<Immutable<MaterialItem>>, isDone: boolean): void
}

/** Who has cleared a field to write it anew has not erased it. */
function withCleared(typed: Immutable<MaterialItem>, held: List<Immutable<MaterialItem>>) {
  const former = held.find((material) => material.get('key') === typed.get('key')) ?? typed
  return typed.merge({
    name: typed.get('name') || former.get('name'),
    weight: typed.get('weight') || former.get('weight'),
  })
}

/** The ingredients of the recipe, which a tap opens for editing. */
export function MaterialEditor({ itemsData, units, onChange }: MaterialEditorProps) {
  const [isOpen, setOpen] = useState(false)
  /** The copy being edited. The sheet begins anew with it after a login that came between. */
  const [draft, setDraft] = useState(itemsData)
  const open = () => {
    setDraft(itemsData)
    setOpen(true)
  }
  const type = (materials: typeof itemsData) => {
    setDraft(materials)
    onChange(materials.map((material) => withCleared(material, itemsData)).filter(isUsed), false)
  }
  const giveUp = () => {
    onChange(itemsData, false)
    setOpen(false)
  }
  const save = (materials: typeof itemsData) => {
    onChange(materials, true)
    setOpen(false)
  }
  return (
    <TouchableOpacity accessibilityRole="button" disabled={isOpen} onPress={open}>
      {itemsData.isEmpty() ? (
        <View style={styles.empty}>
          <Text style={styles.example}>例：牛奶</Text>
          <Text style={styles.example}>10g</Text>
          <Text style={styles.add}>＋添加食材</Text>
        </View>
      ) : (
        itemsData.map((material) => (
          <MaterialRow key={material.get('key')} name={material.get('name')} weight={material.get('weight')} />
        ))
      )}
      <SlideModal visible={isOpen} onDismiss={giveUp}>
        <MaterialEditSheet
          itemsData={draft}
          saved={itemsData}
          units={units}
          onChange={type}
          onSave={save}
          onClose={giveUp}
        />
      </SlideModal>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  empty: { flexDirection: 'row', paddingHorizontal: 15, paddingVertical: 12 },
  example: { flex: 1, fontSize: 16, lineHeight: 24, color: '#999' },
  add: { fontSize: 16, lineHeight: 24, color: colors.orangeA },
})
