import { StyleSheet, View } from 'react-native'
import { EducationFormulaTypeEnum } from '@/components/content/educationCodes'
import { dialog } from '@/core/panel/dialog'
import type { CourseRecipe } from '@/view/pages/learn/materials/courseRecipe'
import { RecipeMaterials } from '@/view/pages/learn/materials/RecipeMaterials'
import { Example } from './Example'

const materials = [
  ['蛋糕胚'],
  ['鸡蛋', '2-3个'],
  ['低筋面粉', '85g', '/recipe/1001'],
  ['细砂糖', '60.5g'],
  ['柠檬汁', '几滴'],
].map(([name, weight, link], educationCourseRecipeMaterialId) => ({
  educationCourseRecipeMaterialId,
  name,
  weight,
  link,
}))

const recipe: CourseRecipe = {
  educationCourseRecipeId: 1,
  unit: '可做（个）',
  quantity: 2,
  ratio: 0.5,
  summary: '面粉请过筛两次。',
  mouldLength: '20cm',
  mouldWidth: '15cm',
  materials,
}

const recipeVariants = ['原味', '抹茶味', '可可味', '伯爵红茶味', '海盐焦糖味', '蔓越莓味'].map((unit, index) => ({
  ...recipe,
  educationCourseRecipeId: index,
  unit,
  summary: index ? `另加${unit.slice(0, -1)} 10g。` : '',
}))

const { NOT, MULTIPLE, FORMULA, MOLD } = EducationFormulaTypeEnum

/** The table of a course's ingredients, once for each way in which users can adapt the amounts. */
export const MaterialsSection = () => (
  <View>
    {[NOT, MULTIPLE, FORMULA, MOLD].map((type) => (
      <Example key={type} label={`RecipeMaterials: ${EducationFormulaTypeEnum[type]}`}>
        <View style={styles.card}>
          <RecipeMaterials
            type={type}
            data={type === FORMULA ? recipeVariants : [recipe]}
            onChangeRecipe={() => dialog.message('份量已更改')}
          />
        </View>
      </Example>
    ))}
  </View>
)

const styles = StyleSheet.create({ card: { backgroundColor: '#fff' } })
