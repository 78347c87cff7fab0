import { act, renderHook } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { ask, tell } from '@/core/http/ask'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { userState } from '@/core/session/userState'
import { delay } from '@/core/util/delay'
import { storage } from '@/platform/storage'
import { drafts, type Sent, useDraft } from './useDraft'

const open = () => renderHook(() => useDraft('comment 5', ''))

test('a text is there again until it is given up', () => {
  const first = open()
  act(() => first.result.current[1]('好吃'))
  first.unmount()
  const second = open()
  expect(second.result.current[0]).toBe('好吃')
  act(() => second.result.current[2].giveUp())
  second.unmount()
  const third = open()
  expect(third.result.current[0]).toBe('')
})

test.each([
  { meanwhile: '好吃', answer: true, left: '' },
  { meanwhile: '好吃', answer: false, left: '好吃' },
  { meanwhile: '好吃，谢谢', answer: true, left: '好吃，谢谢' },
])('a late answer ends a draft, and closes its sheet, only as it was sent: %j', async ({ meanwhile, answer, left }) => {
  let answerLate = (_: boolean) => {}
  const first = open()
  act(() => first.result.current[1]('好吃'))
  const sending = first.result.current[2].send(
    () =>
      new Promise((resolve) => {
        answerLate = resolve
      }),
  )
  first.unmount()
  const second = open()
  act(() => second.result.current[1](meanwhile))
  await act(async () => {
    answerLate(answer)
    expect(await sending).toBe(!left)
  })
  expect(second.result.current[0]).toBe(left)
})

test('what would take a refusal for success does not compile', () => {
  const check = (_send: (text: string) => Sent) => {}
  check((text) => tell('/tip/add', { text }))
  // @ts-expect-error: it gives data, and nothing after a refusal
  check((text) => ask.post('/tip/add', { text }))
  // @ts-expect-error: it gives nothing either way
  check(async (text) => void (await tell('/tip/add', { text })))
})

/** Comes to a screen, and has the other one below it. */
const stand = (key: string) => {
  const state = { routes: [{ key: 'question' }, { key: 'recipe' }] }
  rootNavigator.set({ getRootState: () => state, getCurrentRoute: () => ({ key }) } as never)
}
const texts = () => ['question', 'recipe'].map((name) => drafts.get(name, '')).join()

test('a member’s drafts wait for the member; who declines to log in finds the one where it was written', () => {
  const logIn = (clientId: number) => userState.tell('login', { clientId })
  stand('question')
  drafts.set('question', '会裂吗')
  stand('recipe')
  drafts.set('recipe', '好吃')
  logIn(5)
  const seen = [texts()]
  const see = (happen: () => void) => {
    happen()
    seen.push(texts())
  }
  see(() => userState.tell('refusal'))
  see(() => userState.tell('decline'))
  see(() => logIn(6))
  see(() => logIn(5))
  see(() => userState.tell('logout'))
  see(() => logIn(5))
  expect(seen).toEqual(['会裂吗,好吃', '会裂吗,好吃', ',好吃', ',', '会裂吗,好吃', ',', ','])
})

const rest = () => delay(600)

test('the phone gets a draft after a moment’s rest, or as soon as its page closes or the app is left', async () => {
  await drafts.restore()
  const write = jest.spyOn(storage, 'setItem').mockClear()
  const written = () => write.mock.calls.splice(0).map(([, text]) => (JSON.parse(text) as { value: string }[])[0].value)

  const sheet = open()
  const type = (text: string) => act(() => sheet.result.current[1](text))
  for (const text of ['好', '好吃']) type(text)
  expect(written()).toEqual([])
  await rest()
  expect(written()).toEqual(['好吃'])
  type('好吃！')
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('background')
  expect(written()).toEqual(['好吃！'])
  type('很好吃')
  sheet.unmount()
  expect(written()).toEqual(['很好吃'])
})

test('the phone keeps drafts for the next run, but no codes or picked files; what is written before they are read is newer', async () => {
  const start = () => {
    jest.resetModules()
    jest.doMock('@/platform/storage', () => ({ storage }))
    return (require('./useDraft') as typeof import('./useDraft')).drafts
  }
  const first = start()
  await first.restore()
  first.set('question', '会裂吗')
  first.set('recipe', '好吃')
  first.set('code', '1234', () => undefined)
  first.set('dish', { text: '酥', file: 'blob:1' }, ({ text }) => ({ text }))
  await rest()
  const next = start()
  const reading = next.restore()
  next.set('recipe', '很好吃')
  await reading
  const kept = ['question', 'recipe', 'code', 'dish'].map((name) => next.get<unknown>(name, ''))
  expect(kept).toEqual(['会裂吗', '很好吃', '', { text: '酥' }])
})
