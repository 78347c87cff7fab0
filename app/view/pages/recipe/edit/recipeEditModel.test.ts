import { List } from 'immutable'
import type { ReactElement } from 'react'
import type { AlertViewProps } from '@/core/dialog/AlertView'
import { confirm } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { promptQueue } from '@/core/overlay/promptQueue'
import { drafts } from '@/core/sending/useDraft'
import { userState } from '@/core/session/userState'
import { delay } from '@/core/util/delay'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { createStep, emptyRecipe } from '../recipe'
import { recipeEditModel } from './recipeEditModel'

jest.mock('@/core/dialog/confirm')
jest.mock('@/core/util/message')

const get = jest.spyOn(http, 'get')
const post = jest.spyOn(http, 'post')
const isOpen = jest.spyOn(rootNavigator, 'isOpen')
const createResponse = (code = 0, data?: unknown, msg = '') => ({ code, msg, data }) as ApiResponse<never>

const start = () => createModel(recipeEditModel, { __url: '/recipe/5/edit', __update: jest.fn() })

/** Functions that respond to the pending save requests, oldest first. */
let pendingResponses: ((given: ApiResponse<never>) => void)[]
const getSavedBodies = () => post.mock.calls.map(([, body]) => body as Record<string, unknown>)
const flushPromises = () => new Promise(process.nextTick)
const respondToNext = async (code?: number, msg?: string) => {
  pendingResponses.shift()?.(createResponse(code, undefined, msg))
  await flushPromises()
}

const setServerRecipe = (fields: object) =>
  get.mockResolvedValue(createResponse(0, { recipe: { ...emptyRecipe.toJS(), contentId: 5, quantity: 4, ...fields } }))

async function open(recipe = {}) {
  setServerRecipe(recipe)
  const model = start()
  await model.fetch()
  return model
}

beforeEach(async () => {
  // The editor loads a recipe only after its earlier saves have finished, so respond to those of the previous test.
  while (pendingResponses?.length) await respondToNext()
  drafts.discard('recipe 5')
  for (const mock of [message, get, post]) jest.mocked(mock).mockClear()
  isOpen.mockReturnValue(true)
  pendingResponses = []
  post.mockImplementation(() => new Promise((resolve) => pendingResponses.push(resolve)))
})

test('runs one save at a time, and sends all changes made meanwhile with the next one', async () => {
  const model = await open()
  for (const title of ['戚', '戚风', '戚风蛋糕']) {
    model.recipeDataOnChange({ title })
    await flushPromises()
  }
  expect(getSavedBodies().map(({ title }) => title)).toEqual(['戚'])
  await respondToNext()
  expect(getSavedBodies().map(({ title }) => title)).toEqual(['戚', '戚风蛋糕'])
  expect(model.saver.describeUnsaved()).toBe('最新修改')
  await respondToNext()
  expect([model.saver.describeUnsaved(), getSavedBodies().length]).toEqual(['', 2])
})

test('reports changes as unsaved if the server refuses them, and can retry', async () => {
  const model = await open()
  model.recipeDataOnChange({ tip: '趁热吃' })
  await flushPromises()
  await respondToNext(1, '休息一下')
  expect(message).toHaveBeenCalledWith('休息一下')
  expect(model.saver.describeUnsaved()).toBe('最新修改')
  const retry = model.saver.save()
  await flushPromises()
  await respondToNext()
  expect(await retry).toBe(true)
  expect([model.saver.describeUnsaved(), getSavedBodies()[1].tip]).toEqual(['', '趁热吃'])
})

test('retries a failed save after a while, without another error message', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick'] })
  const model = await open()
  model.isOnTop = () => true
  model.recipeDataOnChange({ tip: '趁热吃' })
  await flushPromises()
  await respondToNext(1, '休息一下')
  jest.mocked(message).mockClear()
  for (const code of [1, 0, 0]) {
    jest.advanceTimersByTime(15_000)
    await flushPromises()
    await respondToNext(code, '休息一下')
  }
  jest.useRealTimers()
  expect([model.saver.describeUnsaved(), getSavedBodies().length]).toEqual(['', 3])
  expect(message).not.toHaveBeenCalled()
})

test('changes nothing in a recipe that failed to load', async () => {
  get.mockResolvedValue(createResponse(1))
  const model = start()
  await model.fetch()
  model.recipeDataOnChange({ title: '戚风' })
  await flushPromises()
  expect(post).not.toHaveBeenCalled()
})

test('publishes only after the pending save has finished', async () => {
  const model = await open()
  model.recipeDataOnChange({ title: '戚风' })
  const publishing = model.publishData()
  await flushPromises()
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/recipe/mod'])
  await respondToNext()
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/recipe/mod', '/recipe/publish'])
  await respondToNext()
  expect(await publishing).toBe(true)
})

test('before the user leaves, retries failed saves and uploads, and waits for pending ones', async () => {
  const model = await open()
  const { pendingPictures } = model.saver
  const resend = jest.fn()
  const remove = pendingPictures.add(resend, false)
  resend.mockImplementationOnce(() => pendingPictures.add(resend, false)).mockImplementationOnce(remove)
  model.recipeDataOnChange({ tip: '趁热吃' })
  await flushPromises()
  await respondToNext(1)
  expect(model.saver.describeUnsaved()).toBe('1张图片和最新修改')

  const first = model.saver.saveAll()
  await flushPromises()
  await respondToNext()
  expect(await first).toBe(false)
  expect(model.saver.describeUnsaved()).toBe('1张图片')
  expect(await model.saver.saveAll()).toBe(true)
  expect(getSavedBodies()).toHaveLength(2)
})

test('neither sends nor stores discarded changes; a reopened form waits for the pending save', async () => {
  const former = await open()
  for (const title of ['戚风', '戚风蛋糕']) {
    former.recipeDataOnChange({ title })
    await flushPromises()
  }
  former.saver.discardUnsaved()
  expect(drafts.get('recipe 5', null)).toBeNull()
  const model = start()
  const opening = model.fetch()
  await flushPromises()
  expect(model.isLoaded()).toBe(false)
  await respondToNext()
  expect(await opening).toBe(true)
  expect(getSavedBodies().map(({ title }) => title)).toEqual(['戚风'])
})

test('does not send a queued save after another user has logged in', async () => {
  userState.applyEvent('login', { clientId: 11 })
  const model = await open()
  for (const tip of ['趁热吃', '放凉吃']) {
    model.recipeDataOnChange({ tip })
    await flushPromises()
  }
  userState.applyEvent('login', { clientId: 12 })
  await respondToNext(1)
  expect(getSavedBodies()).toHaveLength(1)
  userState.applyEvent('logout')
})

test.each(['继续', '放弃'])('after a restart, asks once whether to restore unsaved changes: %s', async (label) => {
  const add = jest.spyOn(promptQueue, 'add').mockClear()
  drafts.set('recipe 5', { title: '抹茶戚风' })
  setServerRecipe({ title: '戚风', tip: '趁热吃' })
  const model = start()
  get.mockResolvedValueOnce(createResponse(1))
  const opening = model.fetch()
  await new Promise(setImmediate)
  const { buttons } = (add.mock.calls[0][1]() as ReactElement<AlertViewProps>).props
  buttons.find(({ text }) => text === label)?.onPress?.('')
  expect(await opening).toBe(false)
  await model.fetch()
  await delay(5)
  expect(add).toHaveBeenCalledTimes(1)
  const restored = { title: '抹茶戚风', tip: '趁热吃' }
  expect(model.getRecipeData().toJS()).toMatchObject(label === '继续' ? restored : { title: '戚风' })
  expect(getSavedBodies()).toMatchObject(label === '继续' ? [restored] : [])
})

test('saves restored changes once if the recipe is loaded twice at the same time', async () => {
  const add = jest.spyOn(promptQueue, 'add').mockClear()
  drafts.set('recipe 5', { title: '抹茶戚风' })
  setServerRecipe({ title: '戚风', tip: '趁热吃' })
  get.mockReturnValueOnce(http.get('')).mockReturnValueOnce(delay(5).then(() => http.get('')))
  const model = start()
  const loads = [model.fetch(), model.fetch()]
  await new Promise(setImmediate)
  const { buttons } = (add.mock.calls[0][1]() as ReactElement<AlertViewProps>).props
  buttons.find(({ text }) => text === '继续')?.onPress?.('')
  await Promise.all(loads)
  await delay(5)
  expect(getSavedBodies()).toMatchObject([{ title: '抹茶戚风', tip: '趁热吃' }])
})

test('saves nothing if the recipe is loaded after the user has left, and keeps the draft', async () => {
  const add = jest.spyOn(promptQueue, 'add').mockClear()
  drafts.set('recipe 5', { title: '抹茶戚风' })
  const opening = open()
  await new Promise(setImmediate)
  isOpen.mockReturnValue(false)
  const { buttons } = (add.mock.calls[0][1]() as ReactElement<AlertViewProps>).props
  buttons.find(({ text }) => text === '继续')?.onPress?.('')
  await opening
  await delay(5)
  expect(getSavedBodies()).toEqual([])
  expect(drafts.get('recipe 5', null)).toEqual({ title: '抹茶戚风' })
})

test('shows what was changed on another device, unless the user changes something here meanwhile', async () => {
  const model = await open({ title: '戚风' })
  setServerRecipe({ title: '抹茶戚风' })
  await model.refresh()
  expect(model.getRecipeData().get('title')).toBe('抹茶戚风')

  // The server returns the steps that were added here with an id.
  model.recipeDataOnChange({ step: List([createStep().set('text', '打发')]) })
  await flushPromises()
  await respondToNext()
  const shown = model.getRecipeData()
  setServerRecipe({
    title: '抹茶戚风',
    step: [{ contentRecipeStepId: 1, contentId: 5, image: '', text: '打发', remark: '' }],
  })
  await model.refresh()
  expect(model.getRecipeData()).toBe(shown)

  setServerRecipe({ title: '可可戚风' })
  const refreshing = model.refresh()
  model.recipeDataOnChange({ tip: '趁热吃' })
  await refreshing
  await model.refresh()
  expect(model.getRecipeData().toJS()).toMatchObject({ title: '抹茶戚风', tip: '趁热吃' })
})

test('does not save a deleted recipe', async () => {
  const model = await open()
  jest.mocked(confirm).mockImplementation((_, onOk) => onOk())
  model.deleteRecipeData()
  model.recipeDataOnChange({ title: '戚风' })
  await flushPromises()
  await respondToNext()
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/recipe/del'])
  expect(model.saver.describeUnsaved()).toBe('')
})

test('sends no null, no empty steps, and only the category of the last level', async () => {
  const model = await open({
    unit: null,
    summary: null,
    material: [{ contentRecipeMaterialId: 1, name: '牛奶', weight: null }],
    step: [{ contentRecipeStepId: 1, image: null, text: '打发', remark: null }],
    classify: [1, 2, 3].map((classifyId) => ({ classifyId, classifyName: '' })),
  })
  model.appendStepImages(['file:///a.jpg'])
  model.saver.save()
  await flushPromises()
  expect(getSavedBodies()[0]).toMatchObject({
    contentId: '5',
    summary: '',
    unit: '',
    quantity: 4,
    classifyId: 3,
    material: [{ name: '牛奶', weight: '' }],
    step: [{ key: 1, image: '', text: '打发', remark: '' }],
  })
  expect(getSavedBodies()[0].step).toHaveLength(1)
})

test('changes only one step if the server has sent the steps without ids', async () => {
  const model = await open({ step: [{ text: '打发' }, { text: '烤' }] })
  const [, second] = model.getRecipeData().get('step')
  model.stepDataOnChange(second.get('key'), 'text', '烤熟')
  expect(model.getRecipeData().toJS()).toMatchObject({ step: [{ text: '打发' }, { text: '烤熟' }] })
})

test('stores an uploaded picture in its step, even if the step has moved', async () => {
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

test('shows a new cover in all lists once the server has saved it', async () => {
  const step = { contentRecipeStepId: 1, contentId: 5, image: 'step.jpg', text: '打发' }
  const model = await open({ coverImage: 'old.jpg', image: 'whole.jpg', step: [step] })
  const rows = new PageHelper({ change() {} }, '/feed', (page) => page)
  const pictures = [{ key: 0, data: 'whole.jpg' }]
  rows.setItem(toImmutable({ key: 1, contentId: 5, coverImage: 'old.jpg', image: pictures }))
  rows.setItem(toImmutable({ key: 2, contentId: 6, image: 'dish.jpg', recipe: { contentId: 5, image: 'old.jpg' } }))
  const shown = () => rows.get().get('data').toJS()
  const former = shown()
  model.recipeDataOnChange({ coverImage: 'new.jpg' })
  await flushPromises()
  expect(shown()).toEqual(former)
  await respondToNext()
  expect(shown()).toEqual([
    { key: 1, contentId: 5, coverImage: 'new.jpg', image: pictures },
    { key: 2, contentId: 6, image: 'dish.jpg', recipe: { contentId: 5, image: 'new.jpg' } },
  ])
  expect(model.getRecipeData().get('image')).toBe('whole.jpg')
  expect(model.getRecipeData().getIn(['step', 0, 'image'])).toBe('step.jpg')
})
