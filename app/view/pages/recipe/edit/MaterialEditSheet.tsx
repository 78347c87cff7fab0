import { is, List } from 'immutable'
import { useMemo, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { RowKey } from '@/core/list/PageHelper'
import { useSheetDraft } from '@/core/sending/useSheetDraft'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { useStableCallback } from '@/core/util/useStableCallback'
import { createMaterial, type MaterialItem } from '../recipe'
import type { MaterialTip } from '../recipeTypes'
import { ChipBar } from './ChipBar'
import { MaterialEntryRow } from './MaterialEntryRow'
import { moveRow } from './moveRow'
import { useMoveBarProps } from './RowMoveBar'

type Material = Immutable<MaterialItem>
/** After a restart of the app, a draft is a plain array. */
type Materials = List<Material> | MaterialItem[]
const toList = (materials: Materials) => toImmutable(materials as MaterialItem[])

interface MaterialEditSheetProps {
  /** The ingredients as saved in the recipe. */
  itemsData: List<Material>
  units: List<Immutable<MaterialTip>>
  /** Name of the draft that keeps the changes until the user saves or discards them. */
  draftName: string
  onSave(materials: List<Material>): void
  onClose(): void
}

const isMaterialFilled = (material?: Material) => !!(material?.get('name') || material?.get('weight'))
const getFilled = (materials: List<Material>) => materials.filter(isMaterialFilled)

/** Adds an empty row if the list has no rows, so that the user can always start to type. */
const ensureRow = (materials: List<Material>) => (materials.isEmpty() ? List([createMaterial()]) : materials)

/** A sheet to edit the ingredients. It works on a copy: the recipe changes only when the user saves. */
export function MaterialEditSheet(props: MaterialEditSheetProps) {
  const { itemsData, units, draftName, onSave, onClose } = props
  const initial = useMemo(() => ensureRow(itemsData), [itemsData])
  const [written, setMaterials, draft] = useSheetDraft<Materials>(draftName, initial, {
    close: onClose,
    isChanged: (latest) => !is(getFilled(toList(latest)), getFilled(itemsData)),
  })
  const materials = useMemo(() => toList(written), [written])
  /** Key of the row that had the focus last. Suggested ingredients are inserted into this row or below it. */
  const [focusedKey, setFocusedKey] = useState(materials.last()?.get('key'))
  /** Key of the row that was filled with a suggested ingredient last. Its amount field gets the focus. */
  const [suggestedRowKey, setSuggestedRowKey] = useState<RowKey>()

  const add = () => setMaterials(materials.push(createMaterial()))
  const edit = useStableCallback((key: RowKey, field: 'name' | 'weight', text: string) => {
    setMaterials(materials.map((material) => (material.get('key') === key ? material.set(field, text) : material)))
    // Otherwise, another suggestion for the same row wouldn't focus its amount field again.
    setSuggestedRowKey(undefined)
  })
  const remove = (key: RowKey) => {
    const rest = materials.filter((material) => material.get('key') !== key)
    setMaterials(isMaterialFilled(rest.last()) ? rest.push(createMaterial()) : ensureRow(rest))
  }
  const getMoveBarProps = useMoveBarProps(remove, (key, by) => setMaterials(moveRow(materials, key, by)))

  /**
   * Puts a suggested ingredient into the focused row if that is empty, or else into a new row below it. The unit is
   * filled in, and the user types the amount in front of it.
   */
  const insertSuggestion = (name: string) => {
    const unit = units.find((tip) => tip.get('name') === name)?.get('unit')
    const index = materials.findIndex((material) => material.get('key') === focusedKey)
    const focused = index < 0 ? undefined : materials.get(index)
    const isFree = focused && !isMaterialFilled(focused)
    const chosen = isFree ? focused.merge({ name, weight: unit }) : createMaterial(name, unit)
    const next = focused ? index + 1 : materials.size
    setMaterials(isFree ? materials.set(index, chosen) : materials.insert(next, chosen))
    setFocusedKey(chosen.get('key'))
    setSuggestedRowKey(chosen.get('key'))
  }

  return (
    <View style={styles.sheet}>
      <NavBar
        title="食材用料"
        left={{ type: 'back', onPress: draft.leave }}
        right={{
          title: '保存',
          titleStyle: styles.orange,
          onPress: () => draft.send(() => onSave(getFilled(materials))),
        }}
      />
      <ChipBar adjust itemsData={units.map((tip) => tip.get('name'))} onSelect={insertSuggestion} />
      <PageScrollView keyboardShouldPersistTaps="always">
        {materials.map((material) => (
          <MaterialEntryRow
            key={material.get('key')}
            data={material}
            shouldFocusAmount={material.get('key') === suggestedRowKey}
            onChange={edit}
            onFocus={setFocusedKey}
            {...getMoveBarProps(material.get('key'))}
          />
        ))}
        <TouchableOpacity accessibilityRole="button" style={styles.add} onPress={add}>
          <Text style={[styles.addText, styles.orange]}>增加一步</Text>
        </TouchableOpacity>
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: '#fff' },
  orange: { color: colors.orangeA },
  add: { alignSelf: 'flex-start', padding: 15 },
  addText: { fontSize: 16 },
})
