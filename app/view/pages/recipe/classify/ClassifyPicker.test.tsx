import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { toImmutable } from '@/core/util/immutable'
import type { ClassifyNode, ClassifyPath } from '../recipeTypes'
import { ClassifyPicker } from './ClassifyPicker'

const node = (classifyId: number, name: string, list?: ClassifyNode[]) => ({ classifyId, name, list })
const tree = toImmutable<ClassifyNode[]>([
  node(1, '蛋糕', [node(11, '戚风', [node(111, '原味')]), node(12, '芝士', [node(121, '巴斯克')])]),
  node(2, '面包', [node(21, '吐司', [node(211, '奶香')]), node(22, '欧包')]),
  node(3, '其他'),
])
const createPath = (...ids: number[]) =>
  toImmutable<ClassifyPath>(ids.map((classifyId) => ({ classifyId, classifyName: `${classifyId}` })))

const onChange = jest.fn()
const tap = (name: string) => act(async () => void fireEvent.press(screen.getByText(name)))
const open = async (value = createPath()) => {
  render(
    <>
      <ClassifyPicker itemsData={tree} value={value} onChange={onChange} load={jest.fn()} />
      <Dialog ref={overlays.setHost} />
    </>,
  )
  await act(async () => void fireEvent.press(screen.getAllByRole('button')[0]))
}

test('each column shows the subcategories of the one selected to its left, if there are any', async () => {
  await open(createPath(1, 12, 121))
  expect(screen.getByText('巴斯克')).toBeTruthy()
  await tap('面包')
  expect(screen.getByText('奶香')).toBeTruthy()
  await tap('欧包')
  expect(screen.queryByText('奶香')).toBeNull()
  await tap('其他')
  expect(screen.queryByText('吐司')).toBeNull()
  await tap('面包')
  await tap('奶香')
  expect(onChange.mock.lastCall[0].toJS()).toEqual([
    { classifyId: 2, classifyName: '面包' },
    { classifyId: 21, classifyName: '吐司' },
    { classifyId: 211, classifyName: '奶香' },
  ])
  expect(screen.queryByText('自定义分类')).toBeNull()
})

test('uses the category "other" if the user finds no suitable one', async () => {
  await open()
  await tap('找不到我想要的分类')
  const chosen = onChange.mock.lastCall[0]
  expect(chosen.get(2).toJS()).toEqual({ classifyId: 10319, classifyName: '其他' })
  await open(chosen)
  expect(screen.getAllByText('找不到我想要的分类')).toHaveLength(2)
  expect(screen.getByText('原味')).toBeTruthy()
})
