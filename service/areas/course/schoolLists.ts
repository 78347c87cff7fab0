import type { CourseBanner, CourseCategoryBlock, CourseListItem } from '@/view/shared/educationTypes'
import { type Answers, type Call, Refusal } from '../../call'
import { poster } from '../../pictures/addresses'
import type { PosterName } from '../../pictures/posters'
import { type Course, kinds } from '../../records'
import { courseAt, courseItem, coursesAt, linkTo, partsOf, schoolCourses } from '../../shared/courses'
import { contentsOf } from '../../shared/lookup'
import { VIDEO } from './courses'

/** The app links to 蛋糕, 甜点, 面包 and 中式面点 by these ids. */
const categories: [categoryId: number, title: string, courses: number[]][] = [
  [10_163, '蛋糕', [8511, 8512, 8501, 8504, 8542, 8517]],
  [10_162, '甜点', [8507, 8523, 8513, 8519, 8517, 8542]],
  [10_164, '面包', [8541, 8502, 8508, 8514, 8518, 8520, 8521]],
  [10_165, '开店', [8543, 8522, 8524, 8506, 8514]],
  [10_166, '中式面点', [8506]],
  [10_167, '新手', [10_377, 8511, 8521, 8518]],
]

/** Lessons at a fixed hour, and series of them. */
const live: (typeof categories)[number] = [10_168, '直播课', [11_508, 8503, 8509, 11_521, 11_501, 11_503, 11_504]]

const SPECIAL = 10_160
const specials = [8541, 8542, 8543, 10_377]

const banners: [title: string, link: string, picture: PosterName][] = [
  ['面包入门 12 讲', '/lesson?contentId=8541', 'bread'],
  ['月饼提前学', '/lesson?contentId=8506', 'mooncake'],
  ['7 天学会烘焙', '/newbie', 'newbie'],
  ['老师的直播教室', '/live/center/12', 'classroom'],
]

/** A block of the school's front page, whose entries say themselves where they lead. */
function indexBlock(call: Call, [categoryId, title, ids]: (typeof categories)[number]): CourseCategoryBlock {
  const toItem = (course: Course): CourseListItem => ({
    ...courseItem(call, course),
    categoryItemId: categoryId * 100 + (course.courseId % 100),
    link: linkTo(course),
  })
  return { categoryId, title, style: 2, moreLink: '/allLessons', item: coursesAt(call, ids).map(toItem) }
}

const bannerBlock = (): CourseCategoryBlock => ({
  categoryId: 10_161,
  title: '',
  style: '1',
  item: banners.map(
    ([title, link, picture], i): CourseBanner => ({ categoryItemId: 10_161 + i, title, link, image: poster(picture) }),
  ),
})

export const schoolListAnswers: Answers = {
  'GET /education/getIndex': (call) => ({
    category: [
      bannerBlock(),
      indexBlock(call, [SPECIAL, '专栏：一起买更划算', specials]),
      indexBlock(call, live),
      ...categories.slice(0, 3).map((category) => indexBlock(call, category)),
    ],
  }),
  'GET /index/getByType': () => [...categories, live].map(([categoryId, title]) => ({ categoryId, title })),
  'GET /index/getIndexItem': (call) => {
    const [, , ids = specials] = [...categories, live].find(([id]) => id === call.number('categoryId')) ?? []
    return call.page(coursesAt(call, ids), (course) => courseItem(call, course)).data
  },

  'GET /education/getSeriesCourse': (call) =>
    call.page(partsOf(call, courseAt(call)), (course) => courseItem(call, course)),
  'GET /course/getClientOtherCourse': (call) => {
    const courses = contentsOf(call, kinds.course).filter(
      ({ clientId, ownerType }) => ownerType === VIDEO && clientId === call.number('clientId'),
    )
    return call.page(courses, (course) => courseItem(call, course))
  },
  'GET /education/getTeacherNewCourse': (call) => {
    const courses = schoolCourses(call).filter(({ clientId }) => clientId === call.number('clientId'))
    return call.page(courses, (course) => courseItem(call, course)).data
  },
  'GET /course/GetTeacherInfo': (call) => {
    const teacher = call.state.members.get(call.number('clientId'))
    if (!teacher) throw new Refusal('没有找到这位老师')
    const { clientId, name: teacherName, image: teacherImage, sign } = teacher
    const introduce = `<p>${sign}</p><p>烘焙教学 10 年，擅长把复杂的步骤讲简单。已有超过 3 万名学员跟着${teacherName}完成了第一次烘焙。</p>`
    return { clientId, teacherName, teacherImage, introduce }
  },
}
