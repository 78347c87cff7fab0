import { memo, type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { EducationFormulaTypeEnum } from '@/components/content/educationCodes'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useStableCallback } from '@/core/util/useStableCallback'
import { getMouldFactor, getQuantityFactor, scaleAmount, splitAmount } from './amounts'
import type { CourseRecipe, CourseRecipeMaterial } from './courseRecipe'
import { MouldDialog } from './MouldDialog'
import { QuantityStepper } from './QuantityStepper'
import { RecipeTabs } from './RecipeTabs'

interface RecipeMaterialsProps {
  /** One of `EducationFormulaTypeEnum`: how the user can change the amounts. */
  type: number
  data?: readonly CourseRecipe[]
  /**
   * Called when the amounts on screen no longer match those shown at first, because the user has changed the quantity
   * or the size of the baking mold, or selected another recipe.
   */
  onChangeRecipe?(): void
}

/**
 * The ingredients of one or more recipes, with controls to convert the amounts. Set another `key` when `data` changes:
 * otherwise the quantity that the user has entered for the previous recipe is used for the new one.
 */
export const RecipeMaterials = memo(function RecipeMaterials({ type, data, onChangeRecipe }: RecipeMaterialsProps) {
  const notifyChange = useStableCallback(() => onChangeRecipe?.())
  const Materials = componentsByFormulaType[type]
  return data?.length && Materials ? <Materials recipes={data} onChange={notifyChange} /> : null
})

interface MaterialsProps {
  recipes: readonly CourseRecipe[]
  onChange(): void
}

const componentsByFormulaType: Record<number, (props: MaterialsProps) => ReactNode> = {
  [EducationFormulaTypeEnum.NOT]: ({ recipes: [recipe] }) => (
    <>
      {recipe.unit ? <RecipeHeader title={recipe.unit} /> : null}
      <IngredientRows recipe={recipe} />
    </>
  ),
  [EducationFormulaTypeEnum.MULTIPLE]: QuantityMaterials,
  [EducationFormulaTypeEnum.FORMULA]: MaterialsWithRecipeTabs,
  [EducationFormulaTypeEnum.MOLD]: MouldMaterials,
}

function useNotifyChange(isChanged: boolean, onChange: () => void) {
  useEffect(() => {
    if (isChanged) onChange()
  }, [isChanged, onChange])
}

function QuantityMaterials({ recipes: [recipe], onChange }: MaterialsProps) {
  const quantity = recipe.quantity || 1
  const [entered, setEntered] = useState(String(quantity))
  const factor = getQuantityFactor(entered, quantity)
  useNotifyChange(factor !== 1, onChange)
  return (
    <>
      <RecipeHeader title={recipe.unit}>
        <QuantityStepper value={entered} step={recipe.ratio || 1} onChange={setEntered} />
      </RecipeHeader>
      <IngredientRows recipe={recipe} factor={factor} />
    </>
  )
}

function MaterialsWithRecipeTabs({ recipes, onChange }: MaterialsProps) {
  const [current, setCurrent] = useState(0)
  useNotifyChange(current !== 0, onChange)
  return (
    <>
      <RecipeTabs recipes={recipes} current={current} onChange={setCurrent} />
      <IngredientRows recipe={recipes[current] ?? recipes[0]} />
    </>
  )
}

function MouldMaterials({ recipes: [recipe], onChange }: MaterialsProps) {
  const length = splitAmount(recipe.mouldLength)
  const width = splitAmount(recipe.mouldWidth)
  const courseMould = { length: length.value, width: width.value }
  const [mould, setMould] = useState(courseMould)
  const factor = getMouldFactor(mould, courseMould)
  useNotifyChange(factor !== 1, onChange)

  const openMouldDialog = () =>
    page.showView(
      <MouldDialog
        courseMould={courseMould}
        mould={mould}
        lengthUnit={length.unit}
        widthUnit={width.unit}
        step={recipe.ratio || 1}
        onChange={setMould}
      />,
    )

  return (
    <>
      <RecipeHeader title={recipe.unit}>
        {factor === 1 ? (
          <IconButton icon={pictures.calculatorIcon} title="方模换算" onPress={openMouldDialog} />
        ) : (
          <IconButton icon={pictures.clearIcon} title="清除换算" isFaint onPress={() => setMould(courseMould)} />
        )}
      </RecipeHeader>
      <IngredientRows recipe={recipe} factor={factor} />
    </>
  )
}

const RecipeHeader = ({ title, children }: { title?: string; children?: ReactNode }) => (
  <View style={styles.header}>
    <Text style={[styles.text, styles.bold]}>{title}</Text>
    {children}
  </View>
)

const IconButton = (props: { icon: number; title: string; isFaint?: boolean; onPress(): void }) => (
  <TouchableOpacity style={styles.iconButton} onPress={props.onPress}>
    <SignedImage source={props.icon} style={styles.icon} />
    <Text style={[styles.text, props.isFaint && styles.faint]}>{props.title}</Text>
  </TouchableOpacity>
)

const IngredientRows = ({ recipe: { summary, materials }, factor }: { recipe: CourseRecipe; factor?: number }) => (
  <View style={styles.rows}>
    {summary ? <Text style={[styles.summary, styles.faint]}>{summary}</Text> : null}
    {materials?.map((material) => (
      <IngredientRow key={material.educationCourseRecipeMaterialId} material={material} factor={factor} />
    ))}
  </View>
)

function IngredientRow({ material, factor }: { material: CourseRecipeMaterial; factor?: number }) {
  const { name, weight, wxLink, link, buyButtonText } = material
  const shop = wxLink || link
  return (
    <View style={styles.row}>
      <Text style={[styles.text, styles.name, !weight && styles.bold]}>{name}</Text>
      <Text style={[styles.text, styles.weight]}>{scaleAmount(weight, factor)}</Text>
      {shop ? (
        <TouchableOpacity style={styles.buy} onPress={() => page.go(shop)}>
          <Text style={styles.buyTitle}>{buyButtonText || '选购'}</Text>
        </TouchableOpacity>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: rpx(100),
    marginHorizontal: rpx(36),
  },
  iconButton: { flexDirection: 'row', alignItems: 'center', gap: rpx(10), paddingVertical: rpx(20) },
  icon: { width: rpx(36), height: rpx(36) },
  rows: { marginHorizontal: rpx(36) },
  summary: { paddingBottom: rpx(20), fontSize: rpx(26), lineHeight: rpx(40) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: rpx(90),
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
  },
  text: { fontSize: rpx(30), lineHeight: rpx(44), color: colors.black31 },
  bold: { fontWeight: 'bold' },
  faint: { color: '#999' },
  name: { width: rpx(334), paddingVertical: rpx(20), paddingRight: rpx(20) },
  weight: { flex: 1 },
  buy: {
    paddingVertical: rpx(8),
    paddingHorizontal: rpx(22),
    borderWidth: 1 / common.pixelRatio,
    borderColor: colors.accent,
    borderRadius: rpx(30),
  },
  buyTitle: { fontSize: rpx(26), color: colors.accent },
})
