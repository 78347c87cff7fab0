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
import { MaterialEditSheet } from './MaterialEditSheet'

interface MaterialEditorProps {
  itemsData: List<Immutable<MaterialItem>>
  /** Suggested ingredients, each with its usual unit. */
  units: List<Immutable<MaterialTip>>
  /** Name of the draft that keeps changed ingredients until the user saves them. */
  draftName: string
  /** Called when the user saves the ingredients. */
  onChange(materials: List<Immutable<MaterialItem>>): void
}

/** Shows the recipe's ingredients. A tap opens a sheet to edit them. */
export function MaterialEditor({ itemsData, units, draftName, onChange }: MaterialEditorProps) {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  const save = (materials: typeof itemsData) => {
    onChange(materials)
    close()
  }
  return (
    <TouchableOpacity accessibilityRole="button" disabled={isOpen} onPress={() => setOpen(true)}>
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
      <SlideModal visible={isOpen} onDismiss={close}>
        <MaterialEditSheet itemsData={itemsData} units={units} draftName={draftName} onSave={save} onClose={close} />
      </SlideModal>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  empty: { flexDirection: 'row', paddingHorizontal: 15, paddingVertical: 12 },
  example: { flex: 1, fontSize: 16, lineHeight: 24, color: '#999' },
  add: { fontSize: 16, lineHeight: 24, color: colors.orangeA },
})
