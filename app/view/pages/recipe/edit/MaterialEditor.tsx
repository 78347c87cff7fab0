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
import { isMaterialFilled, MaterialEditSheet } from './MaterialEditSheet'

interface MaterialEditorProps {
  itemsData: List<Immutable<MaterialItem>>
  /** Suggested ingredients, each with its usual unit. */
  units: List<Immutable<MaterialTip>>
  /**
   * Called on each change with `isDone` false, and when the user saves the list with `isDone` true. If the user
   * discards the changes, this is called with the original list and `isDone` false.
   */
  onChange(materials: List<Immutable<MaterialItem>>, isDone: boolean): void
}

/**
 * Restores the saved text of fields that are empty while the user is typing: they have probably cleared the field to
 * type something else, not to delete the ingredient.
 */
function restoreClearedFields(typed: Immutable<MaterialItem>, savedMaterials: List<Immutable<MaterialItem>>) {
  const former = savedMaterials.find((material) => material.get('key') === typed.get('key')) ?? typed
  return typed.merge({
    name: typed.get('name') || former.get('name'),
    weight: typed.get('weight') || former.get('weight'),
  })
}

/** Shows the recipe's ingredients. A tap opens a sheet to edit them. */
export function MaterialEditor({ itemsData, units, onChange }: MaterialEditorProps) {
  const [isOpen, setOpen] = useState(false)
  /**
   * The edited copy of the ingredients. Stored here because the sheet may unmount and mount again, e.g. when the user
   * has to log in while it's open.
   */
  const [draft, setDraft] = useState(itemsData)
  const open = () => {
    setDraft(itemsData)
    setOpen(true)
  }
  /**
   * Reports unsaved changes, which are stored on the phone so that a restart of the app doesn't lose them. Does nothing
   * while the sheet is closing: the user has already saved or discarded the ingredients.
   */
  const keep = (materials: typeof itemsData) => isOpen && onChange(materials, false)
  const handleChange = (materials: typeof itemsData) => {
    setDraft(materials)
    keep(materials.map((material) => restoreClearedFields(material, itemsData)).filter(isMaterialFilled))
  }
  const discardChanges = () => {
    keep(itemsData)
    setOpen(false)
  }
  const save = (materials: typeof itemsData) => {
    // First update the changes stored on the phone: until now, they had the former text of cleared fields.
    keep(materials)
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
      <SlideModal visible={isOpen} onDismiss={discardChanges}>
        <MaterialEditSheet
          itemsData={draft}
          saved={itemsData}
          units={units}
          onChange={handleChange}
          onSave={save}
          onClose={discardChanges}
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
