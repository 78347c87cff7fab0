import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { List } from 'immutable'
import type { ReactTestInstance } from 'react-test-renderer'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { drafts } from '@/core/sending/useDraft'
import * as textInput from '@/core/style/TextInput'
import { toImmutable } from '@/core/util/immutable'
import { moveCaretToStart } from '@/platform/caret'
import { createMaterial } from '../recipe'
import type { MaterialTip } from '../recipeTypes'
import { MaterialEditor } from './MaterialEditor'

// This module calls `setSelection` of the text field, which doesn't exist in tests.
jest.mock('@/platform/caret')

const onChange = jest.fn()
const units = toImmutable<MaterialTip[]>([
  { name: '黄油', unit: 'g' },
  { name: '鸡蛋', unit: '个' },
  { name: '黄油', unit: '块' },
])

beforeEach(() => drafts.discard('material'))

const rows = () =>
  screen
    .getAllByPlaceholderText('食材：如牛肉干')
    .map(({ props }, index) => `${props.value} ${screen.getAllByPlaceholderText('用量：如1g')[index].props.value}`)
const press = (button: ReactTestInstance) => act(async () => void fireEvent.press(button))
const tap = (name: string) => press(screen.getByText(name))
/**
 * Opens the "more" menu of the row at `index` and presses buttons in it. Opening it closes the menu of any other row.
 */
const move = async (index: number, ...ways: string[]) => {
  await press(screen.getAllByLabelText('更多')[index])
  for (const way of ways) await press(screen.getByLabelText(way))
}
const saved = () => onChange.mock.lastCall[0].map((row: ReturnType<typeof createMaterial>) => row.get('name')).toJS()

async function open(...names: string[]) {
  const itemsData = List(names.map((name) => createMaterial(name, '1g')))
  render(
    <>
      <MaterialEditor itemsData={itemsData} units={units} draftName="material" onChange={onChange} />
      <Dialog ref={overlays.setHost} />
    </>,
  )
  await tap(names[0] ?? '＋添加食材')
}

test('puts a suggested ingredient into the focused row if that is empty, or else below it', async () => {
  await open()
  await tap('黄油')
  await tap('鸡蛋')
  await act(async () => void fireEvent(screen.getAllByPlaceholderText('食材：如牛肉干')[0], 'focus'))
  await tap('黄油')
  expect(rows()).toEqual(['黄油 g', '黄油 g', '鸡蛋 个'])
})

test('focuses the amount again if the user replaces a suggested ingredient with another one', async () => {
  jest.useFakeTimers()
  await open()
  for (const name of ['黄油', '鸡蛋']) {
    await tap(name)
    await act(async () => jest.runAllTimers())
    for (const placeholder of ['食材：如牛肉干', '用量：如1g'])
      await act(async () => void fireEvent.changeText(screen.getByPlaceholderText(placeholder), ''))
  }
  expect(moveCaretToStart).toHaveBeenCalledTimes(2)
})

test('moves and deletes rows, keeps an empty row at the end after a deletion, and saves only filled rows', async () => {
  await open('面粉', '牛奶', '盐')
  await move(0, '上调')
  await move(2, '下调', '上调')
  expect(rows()).toEqual(['面粉 1g', '盐 1g', '牛奶 1g'])
  await move(0, '删除')
  expect(rows()).toEqual(['盐 1g', '牛奶 1g', ' '])
  await move(2, '删除')
  await move(0, '删除')
  expect(rows()).toEqual(['牛奶 1g', ' '])
  await tap('保存')
  expect(saved()).toEqual(['牛奶'])
})

test('keeps unsaved ingredients until the sheet opens again, e.g. after a restart of the app', async () => {
  await open('面粉')
  await act(async () => void fireEvent.changeText(screen.getByPlaceholderText('用量：如1g'), '2g'))
  screen.unmount()
  await open('面粉')
  expect(rows()).toEqual(['面粉 2g'])
  await tap('保存')
  screen.unmount()
  await open('面粉')
  expect(rows()).toEqual(['面粉 1g'])
})

test('re-renders only the row in which the user types', async () => {
  await open('面粉', '牛奶', '盐')
  const renderField = jest.spyOn(textInput, 'TextInput')
  await act(async () => void fireEvent.changeText(screen.getAllByPlaceholderText('用量：如1g')[1], '2g'))
  expect(new Set(renderField.mock.calls.map(([{ value }]) => value))).toEqual(new Set(['牛奶', '2g']))
})
