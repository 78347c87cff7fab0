import { userState } from '@/core/session/userState'
import { findMissingInfo, openLessonDraft } from './lessonDraft'

const open = (seriesId = '') => openLessonDraft({ change() {} }, seriesId)

test('a draft outlasts a login and an expired session, and waits for its teacher while another one is logged in', () => {
  const titleAfter = (clientId: number) => {
    userState.tellAnswer({ clientId })
    return open().get().title
  }
  open().change({ title: '柠檬塔' })
  expect([14, 0, 14, 0].map(titleAfter)).toEqual(Array(4).fill('柠檬塔'))
  expect([15, 14].map(titleAfter)).toEqual(['', '柠檬塔'])
})

test('each series and the classroom have a draft of their own', () => {
  open().change({ title: '柠檬塔' })
  open('35').change({ title: '司康' })
  open('36').change({ title: '贝果' })
  open('35').reset()
  expect(['', '35', '36'].map((seriesId) => open(seriesId).get().title)).toEqual(['柠檬塔', '', '贝果'])
})

test('who goes on without a new picture, which takes the place of an old one, has that one', () => {
  const images = [{ key: 'a', localUri: 'file:///new.jpg', former: 'old.jpg' }]
  const lesson = { ...open().get(), images, title: '柠檬塔', summary: '从塔皮开始', educationDegreeId: 1 }
  expect(findMissingInfo(lesson)).toBe('')
})
