import type { CourseHomework } from '@/components/content/homework'
import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { universityDishModel } from './universityDishModel'

jest.mock('@/core/util/message')

const homework = (contentId: number, more: Partial<CourseHomework> = {}) =>
  ({ contentId, likeNum: 3, visitClient: { likeNum: 0 }, ...more }) as CourseHomework

const server = mockServer({
  '/dish/getOutstandingCourseContent?educationCourseId=501': {
    content: { data: [homework(1, { image: ['a.png'], title: '戚风' }), homework(2)], count: 40 },
  },
  '/dish/getCourseContent?educationCourseId=501': { content: { data: [homework(2), homework(3)], count: 41 } },
  '/dish/getNewCourseDish': [homework(9, { educationCourseId: 77 }), homework(2)],
  '/dish/likeCourseContent': { likeNum: 8, visitClient: { likeNum: 1 } },
})

async function open() {
  const model = createModel(universityDishModel, { __url: '/lesson?contentId=501', __update: jest.fn() })
  for (const kind of ['good', 'new', 'allNew'] as const) await model.fetch(kind)
  return model
}

test('links each homework to its page, and fills missing cover fields from its pictures and title', async () => {
  const good = (await open()).get('good')
  expect(good.get('count')).toBe(40)
  expect(good.get('data').toJS()).toMatchObject([
    { link: '/universityDish/1', coverImage: 'a.png', coverSummary: '戚风', image: [{ key: 0, data: 'a.png' }] },
    { coverImage: undefined, image: [] },
  ])
})

test('sends a like with the course of the homework, and updates all lists that contain it', async () => {
  const model = await open()
  await model.like(2)
  await model.like(9)
  await model.like(1000)
  expect(server.requests.filter(([path]) => path.includes('like'))).toEqual([
    ['/dish/likeCourseContent', { contentId: 2, educationCourseId: '501' }],
    ['/dish/likeCourseContent', { contentId: 9, educationCourseId: 77 }],
  ])
  const likes = (['good', 'new', 'allNew'] as const).map((kind) =>
    model
      .get(kind)
      .get('data')
      .map((row) => row.get('likeNum'))
      .toJS(),
  )
  expect(likes).toEqual([
    [3, 8],
    [8, 3],
    [8, 8],
  ])
})
