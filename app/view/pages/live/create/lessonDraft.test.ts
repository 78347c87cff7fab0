import { userState } from '@/core/session/userState'
import { getInfoStepError, getLessonDraftStore } from './lessonDraft'

const getDraft = (seriesId = '') => getLessonDraftStore({ change() {} }, seriesId)

test('keeps the draft after a login and an expired session, and hides it while another teacher is logged in', () => {
  const getTitleAfterLogin = (clientId: number) => {
    userState.applyResponse({ clientId })
    return getDraft().get().title
  }
  getDraft().change({ title: '柠檬塔' })
  expect([14, 0, 14, 0].map(getTitleAfterLogin)).toEqual(Array(4).fill('柠檬塔'))
  expect([15, 14].map(getTitleAfterLogin)).toEqual(['', '柠檬塔'])
})

test('each series has its own draft, and so do lessons without a series', () => {
  getDraft().change({ title: '柠檬塔' })
  getDraft('35').change({ title: '司康' })
  getDraft('36').change({ title: '贝果' })
  getDraft('35').reset()
  expect(['', '35', '36'].map((seriesId) => getDraft(seriesId).get().title)).toEqual(['柠檬塔', '', '贝果'])
})

test('uses the old picture if its replacement is not uploaded', () => {
  const images = [{ key: 'a', localUri: 'file:///new.jpg', replacedUrl: 'old.jpg' }]
  const lesson = { ...getDraft().get(), images, title: '柠檬塔', summary: '从塔皮开始', educationDegreeId: 1 }
  expect(getInfoStepError(lesson)).toBe('')
})
