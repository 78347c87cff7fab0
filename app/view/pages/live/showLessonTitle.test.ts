import { PageHelper } from '@/core/list/PageHelper'
import { toImmutable } from '@/core/util/immutable'
import { showLessonTitle } from './showLessonTitle'

test('a new title shows in the rows of a lesson and of a series, and homework keeps its own', () => {
  const rows = new PageHelper({ change() {} }, '/feed', (page) => page)
  const others = [{ buyNum: 3 }, { courseTitle: '一月' }, { likeNum: 0 }]
  others.forEach((other, key) => {
    rows.setItem(toImmutable({ key, educationCourseId: 5, title: '塔派', ...other }))
  })
  showLessonTitle('5', '塔派一家')
  expect(rows.get().get('data').toJS()).toMatchObject([{ title: '塔派一家' }, { title: '塔派一家' }, { title: '塔派' }])
})
