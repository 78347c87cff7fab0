import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import type { Course } from '../../records'
import { getRequestedCourse } from '../../shared/courses'
import { hasMark, setMark } from '../../shared/marks'
import { getAuthorFields } from '../../shared/rows'
import { createInviteToken, getAssistants, isStaff } from '../../shared/staff'
import { createStateGetter } from '../../stateGetters'
import { SAMPLE_VIDEO_URL } from './liveRoom'

interface Material {
  educationCourseMaterialId: number
  /** 1 video, 2 picture, 3 web page with a player. */
  type: number
  link: string
  thumbnail: string
}

const getAllMaterials = createStateGetter(() => new Map<Course, Material[]>())

const sampleMaterials = [
  { type: 2, link: getSceneUrl(['cake-berry', 'egg'], 1, 600, 600), thumbnail: '' },
  { type: 2, link: getSceneUrl(['cookie'], 2, 600, 600), thumbnail: '' },
  { type: 1, link: SAMPLE_VIDEO_URL, thumbnail: getSceneUrl(['bread'], 3) },
]

/**
 * Returns the pictures and videos that the teacher has prepared for the lesson. Sample lessons start with some, lessons
 * that members create in the app with none.
 */
function getMaterials(call: ApiCall, course: Course) {
  const existingMaterials = getAllMaterials(call).get(course)
  if (existingMaterials) return existingMaterials
  const samples = course.picture ? sampleMaterials : []
  const materials = samples.map((sample) => ({ educationCourseMaterialId: call.state.nextId++, ...sample }))
  getAllMaterials(call).set(course, materials)
  return materials
}

function requireStaff(call: ApiCall, course = getRequestedCourse(call)) {
  call.requireLogin()
  if (!isStaff(call, course)) throw new RequestError('只有老师可以操作')
  return course
}

const getThumbnail = (type: number, link: string) => (type === 1 ? getSceneUrl(['pie'], link.length) : '')

export const roomHandlers: RequestHandlers = {
  'GET /course/getAllMaterial': (call) => {
    const materials = getMaterials(call, requireStaff(call))
    return call.paginate(materials, (material) => material)
  },
  'POST /course/addMaterial': (call) => {
    const [type, link] = [call.number('type'), call.text('link')]
    if (!link) throw new RequestError('请上传素材')
    const material = { educationCourseMaterialId: call.state.nextId++, type, link, thumbnail: getThumbnail(type, link) }
    getMaterials(call, requireStaff(call)).unshift(material)
  },
  'POST /course/delMaterial': (call) => {
    const id = call.number('educationCourseMaterialId')
    for (const [course, materials] of getAllMaterials(call)) {
      const index = materials.findIndex((material) => material.educationCourseMaterialId === id)
      if (index < 0) continue
      requireStaff(call, course)
      materials.splice(index, 1)
    }
  },

  'GET /live/getMember': (call) => {
    const course = getRequestedCourse(call)
    const assistants = getAssistants(call, course).map(({ clientId }) => clientId)
    return call.paginate([course.clientId, ...assistants], (id) => {
      const { clientId, clientName: name, clientImage: image } = getAuthorFields(call, id)
      return { clientId, name, image, unionId: id === course.clientId ? 1 : 2 }
    })
  },
  'GET /live/inviteGuest': (call) => createInviteToken(call, requireStaff(call)),
  'POST /live/readTeacherMessage': (call) => {
    setMark(call, 'room/heard', call.number('educationCourseTeacherMessageId'), true)
    return { state: 1 }
  },
  'GET /course/checkClientIntoCourse': (call) => !!hasMark(call, 'room/seen', 1),
  'GET /course/addIntoCourse': (call) => setMark(call, 'room/seen', 1, true),
}
