import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { scene } from '../../pictures/addresses'
import type { Course } from '../../records'
import { courseAt } from '../../shared/courses'
import { has, setMark } from '../../shared/marks'
import { authorOf } from '../../shared/rows'
import { assistantsOf, invite, isStaff } from '../../shared/staff'
import { VIDEO } from './lecture'

interface Material {
  educationCourseMaterialId: number
  /** 1 video, 2 picture, 3 page with a player. */
  type: number
  link: string
  thumbnail: string
}

const allMaterials = ownState(() => new Map<Course, Material[]>())

const sampleMaterials = [
  { type: 2, link: scene(['cake-berry', 'egg'], 1, 600, 600), thumbnail: '' },
  { type: 2, link: scene(['cookie'], 2, 600, 600), thumbnail: '' },
  { type: 1, link: VIDEO, thumbnail: scene(['bread'], 3) },
]

/** Members' own lessons begin without any. */
function materialsOf(call: Call, course: Course) {
  const held = allMaterials(call).get(course)
  if (held) return held
  const samples = course.picture ? sampleMaterials : []
  const materials = samples.map((sample) => ({ educationCourseMaterialId: call.state.nextId++, ...sample }))
  allMaterials(call).set(course, materials)
  return materials
}

/** The course, for those who run its room. */
function ownRoom(call: Call, course = courseAt(call)) {
  call.requireLogin()
  if (!isStaff(call, course)) throw new Refusal('只有老师可以操作')
  return course
}

const thumbnailOf = (type: number, link: string) => (type === 1 ? scene(['pie'], link.length) : '')

export const roomAnswers: Answers = {
  'GET /course/getAllMaterial': (call) => {
    const materials = materialsOf(call, ownRoom(call))
    return call.page(materials, (material) => material)
  },
  'POST /course/addMaterial': (call) => {
    const [type, link] = [call.number('type'), call.text('link')]
    if (!link) throw new Refusal('请上传素材')
    const material = { educationCourseMaterialId: call.state.nextId++, type, link, thumbnail: thumbnailOf(type, link) }
    materialsOf(call, ownRoom(call)).unshift(material)
  },
  'POST /course/delMaterial': (call) => {
    const id = call.number('educationCourseMaterialId')
    for (const [course, materials] of allMaterials(call)) {
      const index = materials.findIndex((material) => material.educationCourseMaterialId === id)
      if (index < 0) continue
      ownRoom(call, course)
      materials.splice(index, 1)
    }
  },

  'GET /live/getMember': (call) => {
    const course = courseAt(call)
    const assistants = assistantsOf(call, course).map(({ clientId }) => clientId)
    return call.page([course.clientId, ...assistants], (id) => {
      const { clientId, clientName: name, clientImage: image } = authorOf(call, id)
      return { clientId, name, image, unionId: id === course.clientId ? 1 : 2 }
    })
  },
  'GET /live/inviteGuest': (call) => invite(call, ownRoom(call)),
  'POST /live/readTeacherMessage': (call) => {
    setMark(call, 'room/heard', call.number('educationCourseTeacherMessageId'), true)
    return { state: 1 }
  },
  'GET /course/checkClientIntoCourse': (call) => !!has(call, 'room/seen', 1),
  'GET /course/addIntoCourse': (call) => setMark(call, 'room/seen', 1, true),
}
