import { userState } from '@/core/session/userState'
import { lessonDraft } from './lessonDraft'

test('a draft outlasts a login and an expired session, and waits for its teacher while another one is logged in', () => {
  const titleAfter = (clientId: number) => {
    userState.tell('answer', { clientId })
    return lessonDraft.get().title
  }
  lessonDraft.change({ title: '柠檬塔' })
  expect([14, 0, 14, 0].map(titleAfter)).toEqual(Array(4).fill('柠檬塔'))
  expect([15, 14].map(titleAfter)).toEqual(['', '柠檬塔'])
})
