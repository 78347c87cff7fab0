import { createPageMapper } from '@/components/content/contentItem'
import { confirm } from '@/core/dialog/confirm'
import { openToast } from '@/core/dialog/tips'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData, sendToServer } from '@/core/http/requests'
import { type FetchFunction, LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { SharePanel } from '@/core/panel/SharePanel'
import { loginState } from '@/core/session/loginState'
import { shareSDK } from '@/core/share/shareSDK'
import { deleteRecord } from '@/view/shared/deletion'
import { type LiveLesson, loadLiveLesson, toShareContent } from '@/view/shared/liveLesson'
import { LiveMessageStream } from './LiveMessageStream'
import { getSharedLectureChannel, type LectureChannel } from './posting/LectureChannel'

/** A picture or video in the material library, which teachers can post during the lesson. */
export interface CourseMaterial {
  educationCourseMaterialId: number
  /** 1: video, 2: picture, 3: web page with a video player. */
  type: number
  link: string
  /** URL of a video's preview image. */
  thumbnail?: string
}

const toMaterialRow = (material: CourseMaterial) => ({ ...material, key: material.educationCourseMaterialId })

/** The live room of the lesson whose id is in the screen's URL. */
export const liveRoomModel = Models.createClass({
  educationCourseId: '',
  lesson: declareField<LoadedRecord<LiveLesson>>(),
  /** The teachers' messages, and the queue of messages that the user has posted. */
  lecture: declareField<LectureChannel>(),
  leaveLecture: declareField<() => void>(),
  /** The students' messages on the discussion wall. Undefined until the wall is opened. */
  wall: declareField<LiveMessageStream | undefined>(),
  /** Whether the user may mute students on the discussion wall, and reply to their posts or delete them. */
  isWallAdmin: false,
  materials: declareField<PageHelper<CourseMaterial & { key: number }>>(),

  initialize() {
    const educationCourseId = this.getSegment(2) ?? ''
    this.educationCourseId = educationCourseId
    this.lesson = new LoadedRecord(this, (get) => loadLiveLesson(get, educationCourseId))
    this.lecture = getSharedLectureChannel(this, educationCourseId)
    this.materials = new PageHelper(
      this,
      `/course/getAllMaterial?educationCourseId=${educationCourseId}`,
      createPageMapper(toMaterialRow),
    )
  },

  /**
   * Connects to the lecture. The callback is called with true whenever reconnecting has failed, and with false when the
   * connection works again.
   */
  enter(onConnectionChange: (isBroken: boolean) => void) {
    this.leaveLecture = this.lecture.enter(onConnectionChange)
  },

  fetch(get?: FetchFunction) {
    return this.lesson.fetch(get)
  },

  /**
   * Connects to the discussion wall. No screen uses this yet: only the developer page `/dev` shows a wall, with sample
   * data.
   */
  openWall() {
    this.wall?.close()
    this.wall = new LiveMessageStream(
      `/live/student?educationCourseId=${this.educationCourseId}`,
      { idField: 'educationCourseStudentMessageId', isNewestFirst: true },
      ({ operate, id, sysMessage, isAdmin }) => {
        if (operate === 'comment') this.isWallAdmin = Boolean(isAdmin)
        const isAboutUser = id === loginState.getClientId()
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

  /** Reports to the server that the user has played a voice message, and then removes the red dot beside it. */
  async hear(id: number) {
    const { code, data } = await http.post<{ state: number }>('/live/readTeacherMessage', {
      educationCourseTeacherMessageId: id,
    })
    if (code === 0) this.lecture.stream.apply({ operate: 'heard', id, state: data.state })
  },

  fetchMaterials() {
    return this.materials.fetch()
  },

  async addMaterial(type: number, link: string) {
    const { educationCourseId, materials } = this
    const isAdded = await sendToServer('/course/addMaterial', { educationCourseId, link, type })
    materials.fetchPrev()
    return isAdded
  },

  deleteMaterial(educationCourseMaterialId: number) {
    confirm('是否删除该素材，不可回退操作？！', () => {
      withLoading(deleteRecord('/course/delMaterial', { educationCourseMaterialId }))
    })
  },

  /**
   * Opens the share panel with an invitation: users who open its link become assistants of the lesson. Other links to
   * the lesson don't invite assistants.
   */
  async inviteAssistant() {
    const { educationCourseId } = this
    const inviteToken = await fetchData.onTap<string>('/live/inviteGuest', { educationCourseId })
    if (!inviteToken) return
    const content = { ...toShareContent(this.lesson.get()), link: `/live/lesson/${educationCourseId}` }
    // Replace the settings that the previous screen has set for sharing: they may contain that screen's picture, and a
    // callback that counts its shares.
    shareSDK.setConfig(content)
    page.showView(<SharePanel content={{ ...content, inviteToken }} />)
  },

  /** Resolves to true if the user is a listener who has never been in a live room. */
  async isFirstVisit() {
    if (this.lesson.get().getIn(['courseClient', 'isAdmin'])) return false
    const { code, data } = await http.get<boolean>('/course/checkClientIntoCourse')
    return code === 0 && !data
  },

  endFirstVisit() {
    return sendToServer.get('/course/addIntoCourse')
  },
})
export type liveRoomModel = InstanceType<typeof liveRoomModel>
