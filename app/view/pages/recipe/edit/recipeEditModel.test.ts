import { List } from 'immutable'
import type { ReactElement } from 'react'
import { AppState } from 'react-native'
import type { AlertViewProps } from '@/core/dialog/AlertView'
import { confirm } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { promptQueue } from '@/core/overlay/promptQueue'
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
  expect(model.describeUnsaved()).toBe('最新修改')
  await respondToNext()
  expect([model.describeUnsaved(), getSavedBodies().length]).toEqual(['', 2])
})

test('reports changes as unsaved if the server refuses them, and can retry', async () => {
  const model = await open()
  model.recipeDataOnChange({ tip: '趁热吃' })
  await flushPromises()
  await respondToNext(1, '休息一下')
  expect(message).toHaveBeenCalledWith('休息一下')
  expect(model.describeUnsaved()).toBe('最新修改')
  const retry = model.save()
  await flushPromises()
  await respondToNext()
  expect(await retry).toBe(true)
  expect([model.describeUnsaved(), getSavedBodies()[1].tip]).toEqual(['', '趁热吃'])
})

test('retries a failed save when the app goes to the background, without another error message', async () => {
  const model = await open()
  model.isOnTop = () => true
  model.recipeDataOnChange({ tip: '趁热吃' })
  await flushPromises()
  await respondToNext(1, '休息一下')
  jest.mocked(message).mockClear()
  for (const code of [1, 0, 0]) {
    changeAppState('background')
    await flushPromises()
    await respondToNext(code, '休息一下')
  }
  expect([model.describeUnsaved(), getSavedBodies().length]).toEqual(['', 3])
  expect(message).not.toHaveBeenCalled()
})

test('neither saves nor publishes a recipe that failed to load', async () => {
  get.mockResolvedValue(createResponse(1))
  const model = start()
  await model.fetch()
  model.recipeDataOnChange({ title: '戚风' })
  await model.publishData()
  await model.save()
  expect(post).not.toHaveBeenCalled()
  get.mockResolvedValue(createResponse(0, { recipe: emptyRecipe.toJS() }))
  await model.fetch()
  model.save()
  await flushPromises()
  await respondToNext()
  expect(getSavedBodies()).toHaveLength(1)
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
  expect(model.describeUnsaved()).toBe('1张图片和最新修改')

  const first = model.saver.saveAll()
  await flushPromises()
  await respondToNext()
  expect(await first).toBe(false)
  expect(model.describeUnsaved()).toBe('1张图片')
  expect(await model.saver.saveAll()).toBe(true)
  expect(getSavedBodies()).toHaveLength(2)

  // The screen closes while the save is pending.
  model.recipeDataOnChange({ tip: '放凉吃' })
  const last = model.saver.saveAll()
  isOpen.mockReturnValue(false)
  await flushPromises()
  await respondToNext(1)
  expect([await last, getSavedBodies().length]).toEqual([false, 3])
})

test('deletes the stored draft if the server has saved the change although it reported an error', async () => {
  const first = await open()
  const [step] = first.getRecipeData().get('step')
  first.stepDataOnChange(step.get('key'), 'text', '打发')
  await flushPromises()
  await respondToNext(1)
  const isKept = () => drafts.get('recipe 5', null) !== null
  expect(isKept()).toBe(true)
  await open({ step: [{ contentRecipeStepId: 1, contentId: 5, image: '', text: '打发', remark: '' }] })
  expect(isKept()).toBe(false)
})

test('keeps a stored draft if the recipe was never loaded; neither sends nor stores discarded changes', async () => {
  drafts.set('recipe 5', { tip: '趁热吃' })
  start().saver.discardUnsaved()
  expect(drafts.get('recipe 5', null)).toEqual({ tip: '趁热吃' })

  drafts.discard('recipe 5')
  const model = await open()
  model.recipeDataOnChange({ tip: '趁热吃' })
  const leaving = model.saver.saveAll()
  await flushPromises()
  model.saver.discardUnsaved()
  await respondToNext(1, '休息一下')
  await leaving
  expect([getSavedBodies().length, drafts.get('recipe 5', null)]).toEqual([1, null])
})

test('a reopened form waits for the pending save, and drops discarded changes that were still queued', async () => {
  const former = await open()
  const rows = new PageHelper({ change() {} }, '/feed', (page) => page)
  rows.setItem(toImmutable({ key: 1, contentId: 5, title: '' }))
  for (const title of ['戚风', '戚风蛋糕']) {
    former.recipeDataOnChange({ title })
    await flushPromises()
  }
  former.saver.discardUnsaved()
  const model = start()
  const opening = model.fetch()
  await flushPromises()
  expect(model.isLoaded()).toBe(false)
  await respondToNext()
  expect(await opening).toBe(true)
  expect(getSavedBodies().map(({ title }) => title)).toEqual(['戚风'])
  // Lists don't show the discarded title, either.
  expect(rows.get().getIn(['data', 0, 'title'])).toBe('戚风')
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

/**
 * Opens the editor as after a restart of the app: a dialog asks whether to continue with the unsaved changes. Returns
 * whether the dialog warns that the recipe was also changed elsewhere, and a function that answers it.
 */
async function reopenAfterRestart(title: string) {
  const add = jest.spyOn(promptQueue, 'add').mockClear()
  const opening = open({ title })
  await flushPromises()
  const { text, buttons, onHide } = (add.mock.calls[0][1]() as ReactElement<AlertViewProps>).props
  /**
   * Taps the button with the label, or closes the dialog if `label` is missing. Resolves to the title in the editor.
   */
  const answer = async (label?: string) => {
    buttons.find((button) => button.text === label)?.onPress?.('')
    onHide?.()
    const model = await opening
    await new Promise((resolve) => setTimeout(resolve, 5))
    return model.getRecipeData().get('title')
  }
  return { isWarned: text?.includes('别处'), answer }
}

test('after a restart, sends unsaved corrections, and warns if the recipe was changed elsewhere', async () => {
  const model = await open({ title: '戚风' })
  for (const title of ['戚凤', '戚凤蛋', '戚凤蛋糕']) {
    model.recipeDataOnChange({ title })
    await flushPromises()
    await respondToNext(1)
  }
  model.recipeDataOnChange({ title: '戚风' })
  await flushPromises()
  await respondToNext(1)
  expect((await reopenAfterRestart('外婆的蛋糕')).isWarned).toBe(true)
  const { isWarned, answer } = await reopenAfterRestart('戚凤')
  expect(isWarned).toBe(false)
  post.mockClear()
  await answer()
  expect(getSavedBodies()).toEqual([])
  expect(await (await reopenAfterRestart('戚凤')).answer('继续')).toBe('戚风')
  expect(getSavedBodies().map(({ title }) => title)).toEqual(['戚风'])
  await respondToNext()

  // Older versions of the app stored drafts without `former`.
  drafts.set('recipe 5', { title: '戚风蛋糕' })
  expect((await reopenAfterRestart('戚风')).isWarned).toBe(false)
})

test('warns if the recipe is changed elsewhere while the user is being asked', async () => {
  drafts.set('recipe 5', { title: '戚风', former: [{ title: '戚凤' }] })
  const question = await reopenAfterRestart('戚凤')
  expect(question.isWarned).toBe(false)
  get.mockResolvedValue(createResponse(0, { recipe: { ...emptyRecipe.toJS(), contentId: 5, title: '外婆的蛋糕' } }))
  question.answer('继续')
  await new Promise(setImmediate)
  const [, next] = jest.mocked(promptQueue.add).mock.calls[1]
  expect((next() as ReactElement<AlertViewProps>).props.text).toContain('别处')
  expect(getSavedBodies()).toEqual([])
})

test('shows what was changed on another device, and keeps what the user changes here meanwhile', async () => {
  const model = await open({ title: '戚风' })
  const changeElsewhere = (fields: object) => setServerRecipe({ title: '戚风', ...fields })
  changeElsewhere({ communityId: 7 })
  await model.refresh()
  expect(model.getRecipeData().get('communityId')).toBe(7)

  changeElsewhere({ tip: '别开烤箱门' })
  model.refresh()
  model.publishData()
  await flushPromises()
  expect(getSavedBodies()).toMatchObject([{ tip: '别开烤箱门' }])
  await respondToNext()
  model.recipeDataOnChange({ title: '戚风蛋糕' })
  await flushPromises()
  expect(getSavedBodies()[1]).toMatchObject({ title: '戚风蛋糕', tip: '别开烤箱门' })
  await respondToNext()

  changeElsewhere({ tip: '', summary: '松软' })
  model.refresh()
  model.recipeDataOnChange({ summary: '蓬松' }, false)
  model.recipeDataOnChange({ title: '抹茶戚风' })
  await flushPromises()
  expect(getSavedBodies()[2]).toMatchObject({ title: '抹茶戚风', tip: '' })
  expect(drafts.get('recipe 5', null)).toMatchObject({ summary: '蓬松' })
})

test('shows each change of a title on another device, after the title was typed here', async () => {
  const model = await open({ title: '戚风' })
  // The sheet reports the text while the user types, when they confirm it, and once more when it was saved.
  for (const isDone of [false, true, false]) model.recipeDataOnChange({ title: '戚风蛋糕' }, isDone)
  await flushPromises()
  await respondToNext()
  for (const title of ['抹茶戚风', '可可戚风']) {
    setServerRecipe({ title })
    await model.refresh()
    expect(model.getRecipeData().get('title')).toBe(title)
  }
  model.recipeDataOnChange({ tip: '趁热吃' })
  await flushPromises()
  await respondToNext()
  expect(drafts.get('recipe 5', null)).toBeNull()
})

test('a draft doesn’t contain the former values of fields that were changed on another device', async () => {
  const model = await open({ title: '戚风' })
  model.recipeDataOnChange({ summary: '蓬松' }, false)
  setServerRecipe({ title: '抹茶戚风' })
  await model.refresh()
  expect(drafts.get('recipe 5', null)).toEqual({ summary: '蓬松', former: [{ summary: '' }] })
})

test('saves nothing if the recipe is loaded after the user has left, and keeps the draft', async () => {
  drafts.set('recipe 5', { title: '戚风' })
  const { answer } = await reopenAfterRestart('戚凤')
  isOpen.mockReturnValue(false)
  await answer('继续')
  expect(getSavedBodies()).toEqual([])
  expect(drafts.get('recipe 5', null)).toMatchObject({ title: '戚风' })
})

test('does not save a deleted recipe', async () => {
  const model = await open()
  jest.mocked(confirm).mockImplementation((_, onOk) => onOk())
  model.deleteRecipeData()
  model.recipeDataOnChange({ title: '戚风' })
  await flushPromises()
  await respondToNext()
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/recipe/del'])
  expect(model.describeUnsaved()).toBe('')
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
  model.save()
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
