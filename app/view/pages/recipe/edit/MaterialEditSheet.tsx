import { is, List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { useLeaveForm } from '@/core/dialog/confirmLeaving'
import type { RowKey } from '@/core/list/PageHelper'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { createMaterial, type MaterialItem } from '../recipe'
import type { MaterialTip } from '../recipeTypes'
import { ChipBar } from './ChipBar'
import { MaterialEntryRow } from './MaterialEntryRow'
import { moveRow } from './moveRow'
import { useOpenBar } from './RowMoveBar'

type Material = Immutable<MaterialItem>

interface MaterialEditSheetProps {
  itemsData: List<Material>
  /** What the recipe has: leaving with anything else asks first. */
  saved: List<Material>
  units: List<Immutable<MaterialTip>>
  /** Gets every change, before it is saved. */
  onChange(materials: List<Material>): void
  onSave(materials: List<Material>): void
  onClose(): void
}

export const isUsed = (material?: Material) => !!(material?.get('name') || material?.get('weight'))

/** There is always a row to type into. */
const withRow = (materials: List<Material>) => (materials.isEmpty() ? List([createMaterial()]) : materials)

/** Edits a copy of the ingredients, which the recipe gets when it is saved. */
export function MaterialEditSheet(props: MaterialEditSheetProps) {
  const { itemsData, saved, units, onChange, onSave, onClose } = props
  const [materials, show] = useState(() => withRow(itemsData))
  const setMaterials = (changed: List<Material>) => {
    show(changed)
    onChange(changed)
  }
  /** The row that was typed into last. */
  const [focusedKey, setFocusedKey] = useState(materials.last()?.get('key'))
  /** The row whose amount is asked for next. */
  const [askedKey, setAskedKey] = useState<RowKey>()
  const barOf = useOpenBar()

  const add = () => setMaterials(materials.push(createMaterial()))
  const remove = (index: number) => {
    const rest = materials.delete(index)
    setMaterials(isUsed(rest.last()) ? rest.push(createMaterial()) : withRow(rest))
  }

  /** Fills the row in use with a usual ingredient, or the next one. The author types the amount in front of its unit. */
  const choose = (name: string) => {
    const unit = units.find((tip) => tip.get('name') === name)?.get('unit')
    const index = materials.findIndex((material) => material.get('key') === focusedKey)
    const focused = index < 0 ? undefined : materials.get(index)
    const isFree = focused && !isUsed(focused)
    const chosen = isFree ? focused.merge({ name, weight: unit }) : createMaterial(name, unit)
    const next = focused ? index + 1 : materials.size
    setMaterials(isFree ? materials.set(index, chosen) : materials.insert(next, chosen))
    setFocusedKey(chosen.get('key'))
    setAskedKey(chosen.get('key'))
  }

  const used = materials.filter(isUsed)
  const leave = useLeaveForm(!is(used, saved.filter(isUsed)), onClose)

  return (
    <View style={styles.sheet}>
      <NavBar
        title="食材用料"
        left={{ type: 'back', onPress: leave }}
        right={{ title: '保存', titleStyle: styles.orange, onPress: () => onSave(used) }}
      />
      <ChipBar adjust itemsData={units.map((tip) => tip.get('name'))} onSelect={choose} />
      <ScrollPage keyboardShouldPersistTaps="always">
        {materials.map((material, index) => (
          <MaterialEntryRow
            key={material.get('key')}
            data={material}
            isAsked={material.get('key') === askedKey}
            onChange={(field, text) => setMaterials(materials.set(index, material.set(field, text)))}
            onFocus={() => setFocusedKey(material.get('key'))}
            moves={{
              ...barOf(material.get('key')),
              onDelete: () => remove(index),
              onUp: () => setMaterials(moveRow(materials, index, -1)),
              onDown: () => setMaterials(moveRow(materials, index, 1)),
            }}
          />
        ))}
        <TouchableOpacity accessibilityRole="button" style={styles.add} onPress={add}>
          <Text style={[styles.addText, styles.orange]}>增加一步</Text>
        </TouchableOpacity>
      </ScrollPage>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: '#fff' },
  orange: { color: colors.orangeA },
  add: { alignSelf: 'flex-start', padding: 15 },
  addText: { fontSize: 16 },
})
