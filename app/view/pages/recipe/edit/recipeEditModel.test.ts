import { List } from 'immutable'
import type { ReactElement } from 'react'
import { AppState } from 'react-native'
import type { AlertViewProps } from '@/core/dialog/AlertView'
import { confirm } from '@/core/dialog/confirm'
import { startModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { prompts } from '@/core/overlay/prompts'
import { drafts } from '@/core/sending/useDraft'
import { userState } from '@/core/session/userState'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { emptyRecipe } from '../recipe'
import { recipeEditModel } from './recipeEditModel'

jest.mock('@/core/dialog/confirm')
jest.mock('@/core/util/message')

const changeAppState = (state: 'background') => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state)
}
const get = jest.spyOn(http, 'get')
const post = jest.spyOn(http, 'post')
const isOpen = jest.spyOn(rootNavigator, 'isOpen')
const answer = (code = 0, data?: unknown, msg = '') => ({ code, msg, data }) as ApiResponse<never>

const start = () => startModel(recipeEditModel, { __url: '/recipe/5/edit', __update: jest.fn() })

/** Answers the saves in their order, each when the test wants it. */
let answers: ((given: ApiResponse<never>) => void)[]
const saved = () => post.mock.calls.map(([, body]) => body as Record<string, unknown>)
const settle = () => new Promise(process.nextTick)
const answerNext = async (code?: number, msg?: string) => {
  answers.shift()?.(answer(code, undefined, msg))
  await settle()
}

async function open(recipe = {}) {
  get.mockResolvedValue(answer(0, { recipe: { ...emptyRecipe.toJS(), contentId: 5, quantity: 4, ...recipe } }))
  const model = start()
  await model.fetch()
  return model
}

beforeEach(async () => {
  // A form loads once it has been answered.
  while (answers?.length) await answerNext()
  drafts.forget('recipe 5')
  for (const mock of [message, get, post]) jest.mocked(mock).mockClear()
  isOpen.mockReturnValue(true)
  answers = []
  post.mockImplementation(() => new Promise((resolve) => answers.push(resolve)))
})

test('one save runs at a time, and the next one takes all changes made meanwhile along', async () => {
  const model = await open()
  for (const title of ['戚', '戚风', '戚风蛋糕']) {
    model.recipeDataOnChange({ title })
    await settle()
  }
  expect(saved().map(({ title }) => title)).toEqual(['戚'])
  await answerNext()
  expect(saved().map(({ title }) => title)).toEqual(['戚', '戚风蛋糕'])
  expect(model.getUnsaved()).toBe('最新修改')
  await answerNext()
  expect([model.getUnsaved(), saved().length]).toEqual(['', 2])
})

test('a refused save is known to be unsaved, and can be tried again', async () => {
  const model = await open()
  model.recipeDataOnChange({ tip: '趁热吃' })
  await settle()
  await answerNext(1, '休息一下')
  expect(message).toHaveBeenCalledWith('休息一下')
  expect(model.getUnsaved()).toBe('最新修改')
  const retry = model.save()
  await settle()
  await answerNext()
  expect(await retry).toBe(true)
  expect([model.getUnsaved(), saved()[1].tip]).toEqual(['', '趁热吃'])
})

test('a save that has failed is tried again when the app goes to the background, and says nothing more', async () => {
  const model = await open()
  model.isOnTop = () => true
  model.recipeDataOnChange({ tip: '趁热吃' })
  await settle()
  await answerNext(1, '休息一下')
  jest.mocked(message).mockClear()
  for (const code of [1, 0, 0]) {
    changeAppState('background')
    await settle()
    await answerNext(code, '休息一下')
  }
  expect([model.getUnsaved(), saved().length]).toEqual(['', 3])
  expect(message).not.toHaveBeenCalled()
})

test('a recipe that was not loaded is neither saved nor published', async () => {
  get.mockResolvedValue(answer(1))
  const model = start()
  await model.fetch()
  model.recipeDataOnChange({ title: '戚风' })
  await model.publishData()
  await model.save()
  expect(post).not.toHaveBeenCalled()
  get.mockResolvedValue(answer(0, { recipe: emptyRecipe.toJS() }))
  await model.fetch()
  model.save()
  await settle()
  await answerNext()
  expect(saved()).toHaveLength(1)
})

test('a publication comes after the save that is on its way', async () => {
  const model = await open()
  model.recipeDataOnChange({ title: '戚风' })
  const publishing = model.publishData()
  await settle()
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/recipe/mod'])
  await answerNext()
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/recipe/mod', '/recipe/publish'])
  await answerNext()
  expect(await publishing).toBe(true)
})

test('before the author leaves, what was refused goes out again, and what is on its way is waited for', async () => {
  const model = await open()
  const { pictures } = model.saver
  const resend = jest.fn()
  const remove = pictures.add(resend, false)
  resend.mockImplementationOnce(() => pictures.add(resend, false)).mockImplementationOnce(remove)
  model.recipeDataOnChange({ tip: '趁热吃' })
  await settle()
  await answerNext(1)
  expect(model.getUnsaved()).toBe('1张图片和最新修改')

  const first = model.saver.store()
  await settle()
  await answerNext()
  expect(await first).toBe(false)
  expect(model.getUnsaved()).toBe('1张图片')
  expect(await model.saver.store()).toBe(true)
  expect(saved()).toHaveLength(2)

  // The phone ends the window while its author waits.
  model.recipeDataOnChange({ tip: '放凉吃' })
  const last = model.saver.store()
  isOpen.mockReturnValue(false)
  await settle()
  await answerNext(1)
  expect([await last, saved().length]).toEqual([false, 3])
})

test('what the service has after all is not offered to its author again', async () => {
  const first = await open()
  const [step] = first.getRecipeData().get('step')
  first.stepDataOnChange(step.get('key'), 'text', '打发')
  await settle()
  await answerNext(1)
  const isKept = () => drafts.get('recipe 5', null) !== null
  expect(isKept()).toBe(true)
  await open({ step: [{ contentRecipeStepId: 1, contentId: 5, image: '', text: '打发', remark: '' }] })
  expect(isKept()).toBe(false)
})

test('who leaves before the form has come is asked the next time; what is given up is neither sent nor offered', async () => {
  drafts.set('recipe 5', { tip: '趁热吃' })
  start().saver.giveUp()
  expect(drafts.get('recipe 5', null)).toEqual({ tip: '趁热吃' })

  drafts.forget('recipe 5')
  const model = await open()
  model.recipeDataOnChange({ tip: '趁热吃' })
  const leaving = model.saver.store()
  await settle()
  model.saver.giveUp()
  await answerNext(1, '休息一下')
  await leaving
  expect([saved().length, drafts.get('recipe 5', null)]).toEqual([1, null])
})

test('a form that is opened again waits for what was given up on its way, but not for what was still to be sent', async () => {
  const former = await open()
  const rows = new PageHelper({ change() {} }, '/feed', (page) => page)
  rows.setItem(toImmutable({ key: 1, contentId: 5, title: '' }))
  for (const title of ['戚风', '戚风蛋糕']) {
    former.recipeDataOnChange({ title })
    await settle()
  }
  former.saver.giveUp()
  const model = start()
  const opening = model.fetch()
  await settle()
  expect(model.isLoaded()).toBe(false)
  await answerNext()
  expect(await opening).toBe(true)
  expect(saved().map(({ title }) => title)).toEqual(['戚风'])
  // Nor do lists show it.
  expect(rows.get().getIn(['data', 0, 'title'])).toBe('戚风')
})

test('what waits for its turn, or has failed, does not go out in the next member’s name', async () => {
  userState.tell('login', { clientId: 11 })
  const model = await open()
  model.isOnTop = () => true
  for (const tip of ['趁热吃', '放凉吃']) {
    model.recipeDataOnChange({ tip })
    await settle()
  }
  userState.tell('login', { clientId: 12 })
  await answerNext(1)
  changeAppState('background')
  await settle()
  expect(saved()).toHaveLength(1)
  userState.tell('logout')
})

/** Opens the form as another run of the app does, and gives what its author is asked. */
async function openAgain(title: string) {
  const add = jest.spyOn(prompts, 'add').mockClear()
  const opening = open({ title })
  await settle()
  const { text, buttons, onHide } = (add.mock.calls[0][1]() as ReactElement<AlertViewProps>).props
  /** Without a label the screen closes. */
  const answer = async (label?: string) => {
    buttons.find((button) => button.text === label)?.onPress?.('')
    onHide?.()
    const model = await opening
    await new Promise((resolve) => setTimeout(resolve, 5))
    return model.getRecipeData().get('title')
  }
  return { isWarned: text?.includes('别处'), answer }
}

test('a slip that the service may have is corrected in the next run; what was changed elsewhere since is named', async () => {
  const model = await open({ title: '戚风' })
  for (const title of ['戚凤', '戚凤蛋', '戚凤蛋糕']) {
    model.recipeDataOnChange({ title })
    await settle()
    await answerNext(1)
  }
  model.recipeDataOnChange({ title: '戚风' })
  await settle()
  await answerNext(1)
  expect((await openAgain('外婆的蛋糕')).isWarned).toBe(true)
  const { isWarned, answer } = await openAgain('戚凤')
  expect(isWarned).toBe(false)
  post.mockClear()
  await answer()
  expect(saved()).toEqual([])
  expect(await (await openAgain('戚凤')).answer('继续')).toBe('戚风')
  expect(saved().map(({ title }) => title)).toEqual(['戚风'])
  await answerNext()

  // As an earlier version of the app has kept it.
  drafts.set('recipe 5', { title: '戚风蛋糕' })
  expect((await openAgain('戚风')).isWarned).toBe(false)
})

test('what is changed elsewhere while the question is open is named before it is lost', async () => {
  drafts.set('recipe 5', { title: '戚风', former: [{ title: '戚凤' }] })
  const question = await openAgain('戚凤')
  expect(question.isWarned).toBe(false)
  get.mockResolvedValue(answer(0, { recipe: { ...emptyRecipe.toJS(), contentId: 5, title: '外婆的蛋糕' } }))
  question.answer('继续')
  await new Promise(setImmediate)
  const [, next] = jest.mocked(prompts.add).mock.calls[1]
  expect((next() as ReactElement<AlertViewProps>).props.text).toContain('别处')
  expect(saved()).toEqual([])
})

test('a form that comes only after its author has left saves nothing: they may have written on elsewhere', async () => {
  drafts.set('recipe 5', { title: '戚风' })
  const { answer } = await openAgain('戚凤')
  isOpen.mockReturnValue(false)
  await answer('继续')
  expect(saved()).toEqual([])
  expect(drafts.get('recipe 5', null)).toMatchObject({ title: '戚风' })
})

test('a deleted recipe is not saved again', async () => {
  const model = await open()
  jest.mocked(confirm).mockImplementation((_, onOk) => onOk())
  model.deleteRecipeData()
  model.recipeDataOnChange({ title: '戚风' })
  await settle()
  await answerNext()
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/recipe/del'])
  expect(model.getUnsaved()).toBe('')
})

test('the form holds no null, no empty step, and the category of the last level', async () => {
  const model = await open({
    unit: null,
    summary: null,
    material: [{ contentRecipeMaterialId: 1, name: '牛奶', weight: null }],
    step: [{ contentRecipeStepId: 1, image: null, text: '打发', remark: null }],
    classify: [1, 2, 3].map((classifyId) => ({ classifyId, classifyName: '' })),
  })
  model.appendStepImages(['file:///a.jpg'])
  model.save()
  await settle()
  expect(saved()[0]).toMatchObject({
    contentId: '5',
    summary: '',
    unit: '',
    quantity: 4,
    classifyId: 3,
    material: [{ name: '牛奶', weight: '' }],
    step: [{ key: 1, image: '', text: '打发', remark: '' }],
  })
  expect(saved()[0].step).toHaveLength(1)
})

test('a picture that has been uploaded reaches its step, wherever that stands by then', async () => {
  const model = await open({ step: [{ contentRecipeStepId: 1, image: '', text: '打发' }] })
  model.appendStepImages(['file:///a.jpg'])
  const [first, picked] = model.getRecipeData().get('step')
  model.recipeDataOnChange({ step: List([picked, first]) })
  model.stepDataOnChange(picked.get('key'), 'image', 'a.jpg')
  const images = () =>
    model
      .getRecipeData()
      .get('step')
      .map((step) => step.get('image'))
      .toJS()
  expect(images()).toEqual(['a.jpg', ''])
  model.delStepData(picked.get('key'))
  model.delStepData(first.get('key'))
  expect(images()).toEqual([''])
})

test('a new cover shows wherever the recipe stands, once the service has it', async () => {
  const step = { contentRecipeStepId: 1, contentId: 5, image: 'step.jpg', text: '打发' }
  const model = await open({ coverImage: 'old.jpg', image: 'whole.jpg', step: [step] })
  const rows = new PageHelper({ change() {} }, '/feed', (page) => page)
  const pictures = [{ key: 0, data: 'whole.jpg' }]
  rows.setItem(toImmutable({ key: 1, contentId: 5, coverImage: 'old.jpg', image: pictures }))
  rows.setItem(toImmutable({ key: 2, contentId: 6, image: 'dish.jpg', recipe: { contentId: 5, image: 'old.jpg' } }))
  const shown = () => rows.get().get('data').toJS()
  const former = shown()
  model.recipeDataOnChange({ coverImage: 'new.jpg' })
  await settle()
  expect(shown()).toEqual(former)
  await answerNext()
  expect(shown()).toEqual([
    { key: 1, contentId: 5, coverImage: 'new.jpg', image: pictures },
    { key: 2, contentId: 6, image: 'dish.jpg', recipe: { contentId: 5, image: 'new.jpg' } },
  ])
  expect(model.getRecipeData().get('image')).toBe('whole.jpg')
  expect(model.getRecipeData().getIn(['step', 0, 'image'])).toBe('step.jpg')
})
