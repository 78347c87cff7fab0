import { pageOf } from '@/components/content/contentItem'
import { confirm } from '@/core/dialog/confirm'
import { openToast } from '@/core/dialog/tips'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { type Ask, LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { SharePanel } from '@/core/panel/SharePanel'
import { sendOnce } from '@/core/sending/sendOnce'
import { loginClientModel } from '@/core/session/loginClientModel'
import { shareSDK } from '@/core/share/shareSDK'
import type { Immutable } from '@/core/util/immutable'
import { isMarked } from '@/core/util/isMarked'
import { TaskQueue } from '@/core/util/TaskQueue'
import { deleteRecord } from '@/view/shared/deletion'
import { type LiveLesson, loadLesson, toShare } from '@/view/shared/liveLesson'
import { LiveStream } from './LiveStream'
import { type Lecture, openLecture } from './posting/lecture'

/** A picture or video that the teachers keep at hand. */
export interface CourseMaterial {
  educationCourseMaterialId: number
  /** 1 video, 2 picture, 3 page with a player. */
  type: number
  link: string
  /** The picture of a video. */
  thumbnail?: string
}

const toRow = (material: CourseMaterial) => ({ ...material, key: material.educationCourseMaterialId })

/** The room of the live lesson that the screen's address names. */
export const liveRoomModel = Models.createClass({
  educationCourseId: '',
  lesson: slot<LoadedRecord<LiveLesson>>(),
  /** What the teachers post, the user among them. */
  lecture: slot<Lecture>(),
  leaveLecture: slot<() => void>(),
  /** What the students post. */
  wall: slot<LiveStream | undefined>(),
  /** The user may look after the wall. */
  isWallAdmin: false,
  materials: slot<PageHelper<CourseMaterial & { key: number }>>(),
  materialReloads: slot<TaskQueue>(),

  initialize() {
    const educationCourseId = this.getSegment(2) ?? ''
    this.educationCourseId = educationCourseId
    this.lesson = new LoadedRecord(this, (get) => loadLesson(get, educationCourseId))
    this.lecture = openLecture(this, educationCourseId)
    this.materials = new PageHelper(
      this,
      `/course/getAllMaterial?educationCourseId=${educationCourseId}`,
      pageOf(toRow),
    )
    this.materialReloads = new TaskQueue()
  },

  /** Begins to hear the lecture. `onLine` runs when the line stays broken, and when it is back. */
  enter(onLine: (isBroken: boolean) => void) {
    this.leaveLecture = this.lecture.enter(onLine)
  },

  fetch(get?: Ask) {
    return this.lesson.fetch(get)
  },

  /** Begins to hear what the students write. No page shows the wall yet, apart from `/dev`. */
  openWall() {
    this.wall?.close()
    this.wall = new LiveStream(
      `/live/student?educationCourseId=${this.educationCourseId}`,
      { id: 'educationCourseStudentMessageId', isNewestFirst: true },
      ({ operate, id, sysMessage, isAdmin }) => {
        if (operate === 'comment') this.isWallAdmin = Boolean(isAdmin)
        const isAboutUser = id === new loginClientModel().get().get('clientId')
        if (operate === 'forbid' && isAboutUser && sysMessage) openToast(sysMessage)
        this.change()
      },
    )
    this.wall.open()
  },

  leave() {
    this.leaveLecture()
    this.wall?.close()
  },

  postToWall(post: { type: number; text: string }) {
    return this.wall?.send(post) ?? false
  },

  /** Tells that the user has listened to a voice message. */
  async hear(id: number) {
    const { code, data } = await http.post<{ state: number }>('/live/readTeacherMessage', {
      educationCourseTeacherMessageId: id,
    })
    if (code === 0) this.lecture.stream.apply({ operate: 'heard', id, state: data.state })
  },

  // Materials

  fetchMaterials() {
    return this.materials.fetch()
  },

  /** Each new one is followed by a load of its own, which asks for one more. */
  reloadMaterials() {
    return this.materialReloads.run(() => this.materials.fetchPrev())
  },

  /** Gives whether the service has taken it. */
  async addMaterial(type: number, link: string) {
    const { educationCourseId, materials } = this
    const isThis = (material: Immutable<CourseMaterial>) => material.get('link') === link
    const sent = await sendOnce<unknown>(`material ${educationCourseId} ${link}`, {
      send: () => http.post('/course/addMaterial', { educationCourseId, link, type }),
      find: async () => ((await this.reloadMaterials()) ? materials.get().get('data').some(isThis) || null : undefined),
    })
    if (sent) this.reloadMaterials()
    return Boolean(sent)
  },

  deleteMaterial(educationCourseMaterialId: number) {
    confirm('是否删除该素材，不可回退操作？！', () => {
      withLoading(deleteRecord('/course/delMaterial', { educationCourseMaterialId }))
    })
  },

  // People

  /** Shares a link that makes an assistant of who opens it. Nothing else that is shared from here has it. */
  async inviteAssistant() {
    const { educationCourseId } = this
    const inviteToken = await ask.onTap<string>('/live/inviteGuest', { educationCourseId })
    if (!inviteToken) return
    const content = { ...toShare(this.lesson.get()), link: `/live/lesson/${educationCourseId}` }
    // The screen that was shared last may have set a card of its own, and counts its shares.
    shareSDK.setConfig(content)
    page.showView(<SharePanel content={{ ...content, inviteToken }} />)
  },

  /** Whether the user comes to listen, and has never seen a live room. */
  async isFirstVisit() {
    if (isMarked(this.lesson.get().getIn(['courseClient', 'isAdmin']))) return false
    const { code, data } = await http.get<boolean>('/course/checkClientIntoCourse')
    return code === 0 && !data
  },

  endFirstVisit() {
    return tell.get('/course/addIntoCourse')
  },
})
export type liveRoomModel = InstanceType<typeof liveRoomModel>
