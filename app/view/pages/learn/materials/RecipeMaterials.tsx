import { memo, type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { EducationFormulaTypeEnum } from '@/components/content/educationCodes'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { useDraft } from '@/core/sending/useDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useStable } from '@/core/util/useStable'
import { mouldFactor, quantityFactor, scaleAmount, splitAmount } from './amounts'
import type { CourseRecipe, CourseRecipeMaterial } from './courseRecipe'
import { MouldDialog } from './MouldDialog'
import { QuantityStepper } from './QuantityStepper'
import { RecipeTabs } from './RecipeTabs'

interface RecipeMaterialsProps {
  /** One of `EducationFormulaTypeEnum`. */
  type: number
  data?: readonly CourseRecipe[]
  /** Called when the amounts on screen begin to differ from the first recipe as written. */
  onChangeRecipe?(): void
}

/**
 * The ingredients of a course's step or courseware, with what changes their amounts.
 * It keeps the learner's choice while it is shown: give it a `key` for each step.
 */
export const RecipeMaterials = memo(function RecipeMaterials({ type, data, onChangeRecipe }: RecipeMaterialsProps) {
  const tell = useStable(() => onChangeRecipe?.())
  const Materials = forms[type]
  return data?.length && Materials ? <Materials recipes={data} onChange={tell} /> : null
})

interface FormProps {
  recipes: readonly CourseRecipe[]
  onChange(): void
}

const forms: Record<number, (props: FormProps) => ReactNode> = {
  [EducationFormulaTypeEnum.NOT]: ({ recipes: [recipe] }) => (
    <>
      {recipe.unit ? <Header title={recipe.unit} /> : null}
      <Rows recipe={recipe} />
    </>
  ),
  [EducationFormulaTypeEnum.MULTIPLE]: CountedMaterials,
  [EducationFormulaTypeEnum.FORMULA]: ChosenMaterials,
  [EducationFormulaTypeEnum.MOLD]: MouldMaterials,
}

function useNotice(isChanged: boolean, onChange: () => void) {
  useEffect(() => {
    if (isChanged) onChange()
  }, [isChanged, onChange])
}

function CountedMaterials({ recipes: [recipe], onChange }: FormProps) {
  const quantity = recipe.quantity || 1
  const [entered, setEntered] = useState(String(quantity))
  const factor = quantityFactor(entered, quantity)
  useNotice(factor !== 1, onChange)
  return (
    <>
      <Header title={recipe.unit}>
        <QuantityStepper value={entered} step={recipe.ratio || 1} onChange={setEntered} />
      </Header>
      <Rows recipe={recipe} factor={factor} />
    </>
  )
}

function ChosenMaterials({ recipes, onChange }: FormProps) {
  const [current, setCurrent] = useState(0)
  useNotice(current !== 0, onChange)
  return (
    <>
      <RecipeTabs recipes={recipes} current={current} onChange={setCurrent} />
      <Rows recipe={recipes[current] ?? recipes[0]} />
    </>
  )
}

function MouldMaterials({ recipes: [recipe], onChange }: FormProps) {
  const length = splitAmount(recipe.mouldLength)
  const width = splitAmount(recipe.mouldWidth)
  const courseMould = { length: length.value, width: width.value }
  const [mould, setMould, draft] = useDraft(`mould ${recipe.educationCourseRecipeId}`, courseMould, false)
  // Who comes back to a step finds its recipe as written. But when the next step has begun while the learner still
  // turned the wheels, what they chose then is there.
  const begin = useStable(draft.giveUp)
  useEffect(() => begin, [begin])
  const factor = mouldFactor(mould, courseMould)
  useNotice(factor !== 1, onChange)

  const convert = () =>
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
      <Header title={recipe.unit}>
        {factor === 1 ? (
          <IconButton icon={pictures.calculatorIcon} title="方模换算" onPress={convert} />
        ) : (
          <IconButton icon={pictures.clearIcon} title="清除换算" isFaint onPress={draft.giveUp} />
        )}
      </Header>
      <Rows recipe={recipe} factor={factor} />
    </>
  )
}

const Header = ({ title, children }: { title?: string; children?: ReactNode }) => (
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

const Rows = ({ recipe: { summary, materials }, factor }: { recipe: CourseRecipe; factor?: number }) => (
  <View style={styles.rows}>
    {summary ? <Text style={[styles.summary, styles.faint]}>{summary}</Text> : null}
    {materials?.map((material) => (
      <Row key={material.educationCourseRecipeMaterialId} material={material} factor={factor} />
    ))}
  </View>
)

function Row({ material, factor }: { material: CourseRecipeMaterial; factor?: number }) {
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
