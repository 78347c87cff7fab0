import { act, renderHook } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { fetchData, sendToServer } from '@/core/http/requests'
import { userState } from '@/core/session/userState'
import { delay } from '@/core/util/delay'
import { storage } from '@/platform/storage'
import { drafts, type SendResult, useDraft } from './useDraft'

const open = () => renderHook(() => useDraft('comment 5', ''))

test('restores a draft until the user discards it', () => {
  const first = open()
  act(() => first.result.current[1]('好吃'))
  first.unmount()
  const second = open()
  expect(second.result.current[0]).toBe('好吃')
  act(() => second.result.current[2].discard())
  second.unmount()
  const third = open()
  expect(third.result.current[0]).toBe('')
})

test.each([
  { meanwhile: '好吃', answer: true, left: '' },
  { meanwhile: '好吃', answer: false, left: '好吃' },
  { meanwhile: '好吃，谢谢', answer: true, left: '好吃，谢谢' },
])(
  'a late response discards the draft and closes its sheet only if the text is still the one that was sent: %j',
  async ({ meanwhile, answer, left }) => {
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
  },
)

test('the compiler rejects functions for `send` that don’t return false after a failure', () => {
  const check = (_send: (text: string) => SendResult) => {}
  check((text) => sendToServer('/tip/add', { text }))
  // @ts-expect-error: resolves to data, or to undefined after a failure, not to false
  check((text) => fetchData.post('/tip/add', { text }))
  // @ts-expect-error: resolves to undefined after a success and after a failure
  check(async (text) => void (await sendToServer('/tip/add', { text })))
})

const texts = () => ['question', 'recipe'].map((name) => drafts.get(name, '')).join()

test('keeps drafts for their user, also after a logout or while the session has expired, until the account is deleted', () => {
  const logIn = (clientId: number) => userState.applyEvent('login', { clientId })
  drafts.set('question', '会裂吗')
  drafts.set('recipe', '好吃')
  logIn(5)
  const seen = [texts()]
  const see = (happen: () => void) => {
    happen()
    seen.push(texts())
  }
  see(() => userState.applyEvent('refusal'))
  see(() => userState.applyEvent('decline'))
  see(() => logIn(6))
  see(() => logIn(5))
  see(() => userState.applyEvent('logout'))
  see(() => logIn(5))
  expect(seen).toEqual(['会裂吗,好吃', '会裂吗,好吃', '会裂吗,好吃', ',', '会裂吗,好吃', ',', '会裂吗,好吃'])
  see(() => drafts.discardAll(5))
  expect(seen.at(-1)).toBe(',')
})

const rest = () => delay(600)

test('stores a draft after a pause in typing, or as soon as its page closes or the app goes to the background', async () => {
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

test('stores at most 2 MB, which is all that Android can read back: the newest drafts that fit', async () => {
  await drafts.restore()
  const write = jest.spyOn(storage, 'setItem').mockClear()
  for (const [name, length] of Object.entries({ a: 10, b: 400_000, c: 800_000, d: 400_000, e: 10 }))
    drafts.set(name, '糖'.repeat(length))
  await rest()
  const [[, stored]] = write.mock.calls
  expect(Buffer.byteLength(stored)).toBeLessThan(2_000_000)
  const names = (JSON.parse(stored) as { name: string }[]).map(({ name }) => name)
  expect(names.slice(0, 3)).toEqual(['e', 'd', 'a'])
})

test('restores drafts after a restart, without codes and pictures that aren’t uploaded, and without overwriting newer ones', async () => {
  const start = () => {
    jest.resetModules()
    jest.doMock('@/platform/storage', () => ({ storage }))
    return (require('./useDraft') as typeof import('./useDraft')).drafts
  }
  const first = start()
  await first.restore()
  first.set('question', '会裂吗')
  first.set('recipe', '好吃')
  first.set('code', '1234', false)
  first.set('dish', [{ url: 'a.jpg' }, { localUri: 'blob:1' }])
  await rest()
  const next = start()
  const reading = next.restore()
  next.set('recipe', '很好吃')
  await reading
  const kept = ['question', 'recipe', 'code', 'dish'].map((name) => next.get<unknown>(name, ''))
  expect(kept).toEqual(['会裂吗', '很好吃', '', [{ url: 'a.jpg' }]])
})
