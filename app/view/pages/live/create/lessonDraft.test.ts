import { loginClientModel } from '@/core/session/loginClientModel'
import { lessonDraft } from './lessonDraft'

test('a draft outlasts a login and an expired session, and is gone when another user logs in', () => {
  const session = new loginClientModel()
  const titleAfter = (clientId: number) => {
    session.refresh(clientId ? { clientId } : null)
    return lessonDraft.get().title
  }
  lessonDraft.change({ title: '柠檬塔' })
  expect([14, 0, 14, 0].map(titleAfter)).toEqual(Array(4).fill('柠檬塔'))
  expect(titleAfter(15)).toBe('')
})
