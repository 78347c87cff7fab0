import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { EducationFormulaTypeEnum } from '@/components/content/educationCodes'
import { page } from '@/core/page/page'
import type { CourseRecipe } from './courseRecipe'
import type { MouldDialog } from './MouldDialog'
import { RecipeMaterials } from './RecipeMaterials'

const recipe: CourseRecipe = {
  educationCourseRecipeId: 1,
  unit: '原味',
  quantity: 2,
  materials: [
    { educationCourseRecipeMaterialId: 1, name: '面粉', weight: '100g', wxLink: '/shop/1', link: '/shop/2' },
    { educationCourseRecipeMaterialId: 2, name: '装饰' },
  ],
}
const cocoa: CourseRecipe = {
  educationCourseRecipeId: 2,
  unit: '可可味',
  materials: [{ educationCourseRecipeMaterialId: 3, name: '可可粉', weight: '15g' }],
}
const { NOT, MULTIPLE, FORMULA, MOLD } = EducationFormulaTypeEnum

const onChangeRecipe = jest.fn()
beforeEach(() => onChangeRecipe.mockClear())

const show = (type: number, data?: CourseRecipe[]) =>
  render(<RecipeMaterials type={type} data={data} onChangeRecipe={onChangeRecipe} />)

test('converts the amounts to the entered quantity, and calls onChangeRecipe once when they change', () => {
  show(MULTIPLE, [recipe])
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('份量'), text)
  for (const text of ['', '0', '2']) {
    type(text)
    expect(screen.getByText('100g')).toBeTruthy()
  }
  expect(onChangeRecipe).not.toHaveBeenCalled()
  fireEvent.press(screen.getByLabelText('增加份量'))
  expect(screen.getByText('150g')).toBeTruthy()
  type('5')
  expect(screen.getByText('250g')).toBeTruthy()
  expect(onChangeRecipe).toHaveBeenCalledTimes(1)
})

test('shows the ingredients of the recipe that the user selects', () => {
  show(FORMULA, [recipe, cocoa])
  expect(screen.queryByText('15g')).toBeNull()
  fireEvent.press(screen.getByText('可可味'))
  expect(screen.getByText('15g')).toBeTruthy()
  expect(onChangeRecipe).toHaveBeenCalledTimes(1)
})

test('links to the shop, and renders nothing without a recipe or for an unknown formula type', () => {
  const go = jest.spyOn(page, 'go').mockImplementation()
  show(NOT, [recipe])
  expect(screen.queryByLabelText('份量')).toBeNull()
  fireEvent.press(screen.getByText('选购'))
  expect(go).toHaveBeenCalledWith('/shop/1')
  for (const [type, data] of [[NOT, []], [NOT], [9, [recipe]]] as const) {
    show(type, data as CourseRecipe[] | undefined)
    expect(screen.toJSON()).toBeNull()
  }
})

test('converts the amounts to another mold size only in the recipe where it was chosen, until it is cleared', () => {
  const showView = jest.spyOn(page, 'showView').mockReturnValue(1)
  const cake = { ...recipe, mouldLength: '20cm', mouldWidth: '10cm' }
  // The same recipe may be mounted twice: on the learn page, and on the courseware page on top of it.
  render(
    <>
      <RecipeMaterials type={MOLD} data={[cake]} />
      <RecipeMaterials type={MOLD} data={[cake]} />
    </>,
  )
  const getAmounts = () => screen.getAllByText(/^\d+g$/).map(({ props }) => props.children)
  fireEvent.press(screen.getAllByText('方模换算')[0])
  const dialog = showView.mock.lastCall?.[0].props as ComponentProps<typeof MouldDialog>
  act(() => dialog.onChange({ length: 20, width: 20 }))
  expect(getAmounts()).toEqual(['200g', '100g'])
  fireEvent.press(screen.getByText('清除换算'))
  expect(getAmounts()).toEqual(['100g', '100g'])
})
