import type { CourseBanner, CourseCategoryBlock, CourseListItem } from '@/view/shared/educationTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getPresetBannerUrl } from '../../pictures/pictureUrls'
import type { PresetBannerName } from '../../pictures/presetBanners'
import { type Course, contentTypes } from '../../records'
import {
  getCoursePageLink,
  getCoursesById,
  getRequestedCourse,
  getSchoolCourses,
  getSeriesCourses,
  toCourseRow,
} from '../../shared/courses'
import { getContents } from '../../shared/lookup'
import { VIDEO_COURSE_OWNER_TYPE } from './courses'

/**
 * The categories of the baking school, with the `courseId`s in each. Don't change the `categoryId`s of 蛋糕, 甜点, 面包
 * and 中式面点: the app links to them.
 */
const categories: [categoryId: number, title: string, courses: number[]][] = [
  [10_163, '蛋糕', [8511, 8512, 8501, 8504, 8542, 8517]],
  [10_162, '甜点', [8507, 8523, 8513, 8519, 8517, 8542]],
  [10_164, '面包', [8541, 8502, 8508, 8514, 8518, 8520, 8521]],
  [10_165, '开店', [8543, 8522, 8524, 8506, 8514]],
  [10_166, '中式面点', [8506]],
  [10_167, '新手', [10_377, 8511, 8521, 8518]],
]

const liveCategory: (typeof categories)[number] = [
  10_168,
  '直播课',
  [11_508, 8503, 8509, 11_521, 11_501, 11_503, 11_504],
]

const SERIES_CATEGORY_ID = 10_160
const seriesIds = [8541, 8542, 8543, 10_377]

const banners: [title: string, link: string, picture: PresetBannerName][] = [
  ['面包入门 12 讲', '/lesson?contentId=8541', 'bread'],
  ['月饼提前学', '/lesson?contentId=8506', 'mooncake'],
  ['7 天学会烘焙', '/newbie', 'newbie'],
  ['老师的直播教室', '/live/center/12', 'classroom'],
]

/** Creates a titled list of courses for the start page of the baking school. */
function createCourseBlock(call: ApiCall, [categoryId, title, ids]: (typeof categories)[number]): CourseCategoryBlock {
  const toItem = (course: Course): CourseListItem => ({
    ...toCourseRow(call, course),
    categoryItemId: categoryId * 100 + (course.courseId % 100),
    link: getCoursePageLink(course),
  })
  return { categoryId, title, style: 2, moreLink: '/allLessons', item: getCoursesById(call, ids).map(toItem) }
}

const createBannerBlock = (): CourseCategoryBlock => ({
  categoryId: 10_161,
  title: '',
  style: 1,
  item: banners.map(
    ([title, link, picture], i): CourseBanner => ({
      categoryItemId: 10_161 + i,
      title,
      link,
      image: getPresetBannerUrl(picture),
    }),
  ),
})

export const schoolListHandlers: RequestHandlers = {
  'GET /education/getIndex': (call) => ({
    category: [
      createBannerBlock(),
      createCourseBlock(call, [SERIES_CATEGORY_ID, '专栏：一起买更划算', seriesIds]),
      createCourseBlock(call, liveCategory),
      ...categories.slice(0, 3).map((category) => createCourseBlock(call, category)),
    ],
  }),
  'GET /index/getByType': () => [...categories, liveCategory].map(([categoryId, title]) => ({ categoryId, title })),
  'GET /index/getIndexItem': (call) => {
    const [, , ids = seriesIds] = [...categories, liveCategory].find(([id]) => id === call.number('categoryId')) ?? []
    return call.paginate(getCoursesById(call, ids), (course) => toCourseRow(call, course)).data
  },

  'GET /education/getSeriesCourse': (call) =>
    call.paginate(getSeriesCourses(call, getRequestedCourse(call)), (course) => toCourseRow(call, course)),
  'GET /course/getClientOtherCourse': (call) => {
    const courses = getContents(call, contentTypes.course).filter(
      ({ clientId, ownerType }) => ownerType === VIDEO_COURSE_OWNER_TYPE && clientId === call.number('clientId'),
    )
    return call.paginate(courses, (course) => toCourseRow(call, course))
  },
  'GET /education/getTeacherNewCourse': (call) => {
    const courses = getSchoolCourses(call).filter(({ clientId }) => clientId === call.number('clientId'))
    return call.paginate(courses, (course) => toCourseRow(call, course)).data
  },
  'GET /course/GetTeacherInfo': (call) => {
    const teacher = call.state.members.get(call.number('clientId'))
    if (!teacher) throw new RequestError('没有找到这位老师')
    const { clientId, name: teacherName, image: teacherImage, sign } = teacher
    const introduce = `<p>${sign}</p><p>教烘焙第六年，擅长把复杂的步骤讲简单，学员交过三千多份作业。</p>`
    return { clientId, teacherName, teacherImage, introduce }
  },
}
