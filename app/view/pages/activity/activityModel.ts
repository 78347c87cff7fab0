import { List } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { RowKey } from '@/core/list/PageHelper'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { withQuery } from '@/core/router/url'
import { sendOnce } from '@/core/sending/sendOnce'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { oneAtATime } from '@/core/util/oneAtATime'
import { type ActivityRow, checkCanJoin, joinActivity, reportShare, voteRow } from '@/view/shared/activity'
import { ActivityTypeEnum, ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { Activity, ActivityViewer } from './activityTypes'
import { type EntriesAnswer, entryLists, isApplication, isContest, isReply } from './entryLists'
import { isScreening } from './phase'
import { askReply, type Reply } from './reply/askReply'

interface ActivityAnswer {
  activity: Omit<Activity, 'viewer'>
  client?: ActivityViewer
}

const STARS = 3
const CLOSED = '活动参与时间已经过了哦，入围作品筛选中，请耐心等候投票时间～'

/** The latest reply to each activity, which goes on when its sheet or page has closed. */
const replying = new Map<string, Promise<boolean>>()

/** The activity that the screen's address names, its entries, and the ways to join that need no page of their own. */
export const activityModel = Models.createClass({
  contentId: '',
  activity: slot<LoadedRecord<Activity>>(),
  lists: slot<ReturnType<typeof entryLists>>(),
  /** Some entries, others each time. */
  randComponentData: List<ActivityRow>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.lists = entryLists(this, { contentId: Number(this.contentId), activityAwardType: 0, activityType: 0 })
    this.activity = new LoadedRecord(this, async (get) => {
      const answer = await get<ActivityAnswer>('/activity/get', { contentId: this.contentId })
      // Which lists there are depends on the kind.
      if (answer && this.activity.get().isEmpty()) this.lists = entryLists(this, answer.activity)
      return answer && { ...answer.activity, viewer: answer.client ?? { clientId: 0 } }
    })
    this.addNewComment = oneAtATime(this.addNewComment.bind(this))
    this.applyUse = oneAtATime(this.applyUse.bind(this))
    this.assist = oneAtATime(this.assist.bind(this))
  },

  async fetch() {
    const activity = this.activity.fetch()
    // Only the first answer tells which lists there are.
    if (this.activity.get().isEmpty()) await activity
    const { all, own, candidates } = this.lists
    await Promise.all([activity, ...[all, own, candidates].map((list) => list.fetch())])
  },
  get loading(): { hasFailed: boolean; onRetry(): unknown } {
    return { ...this.activity.loading, onRetry: () => this.fetch() }
  },

  /** A failure says nothing: the entries on screen stay, and others come soon. */
  async fetchRandComponent(pageSize = STARS) {
    const { contentId, lists } = this
    const path = '/activity/getrandcomponent'
    const { data } = await http.get<EntriesAnswer>(path, { contentId, pageIndex: 0, pageSize })
    if (!data) return
    this.randComponentData = toImmutable(lists.read(data).data)
    this.change()
  },

  /** Votes for the entry with the key. */
  fetchDishClickLike(key: RowKey) {
    return voteRow(this.lists.all, key, key)
  },
  likeCandidateComponent(key: RowKey) {
    return voteRow(this.lists.candidates, key, key)
  },

  /** Reports that the viewer has shared the activity. `done` runs once that counts. */
  async share(done?: () => void) {
    if (!(await reportShare(this.contentId))) return
    this.activity.setItem(this.activity.get().set('isShowRank', true))
    this.change()
    done?.()
  },

  /** Joins in the way of the activity's kind. */
  join() {
    const activity = this.activity.get()
    const kind = this.getKind()
    const isByRecipe = activity.get('activityType') === ActivityTypeEnum.RECIPE
    if (kind === Kind.RECIPE_CONTEST || isByRecipe) {
      const isClosed = (kind === Kind.RECIPE_CONTEST || isContest(kind)) && isScreening(activity)
      return isClosed ? message(CLOSED) : this.addNewRecipe()
    }
    if (isContest(kind) || activity.get('activityType') === ActivityTypeEnum.DISH) return this.addNewDish()
    if (isReply(kind)) return this.addNewComment(kind)
    if (isApplication(kind)) return this.applyUse(activity.get('activityApplyText') ?? '')
  },

  async addNewRecipe() {
    const { contentId: activityContentId } = this
    if (await this.checkCanJoin()) page.go(withQuery('/recipe/firstEdit', { activityContentId }))
  },
  async addNewDish() {
    const { contentId: activityId } = this
    if (!(await this.checkCanJoin())) return
    page.go(withQuery('/dish/edit', { parentContentId: 0, activityId, activityAwardType: this.getKind() }))
  },

  /** Asks for a reply and enters it. */
  async addNewComment(kind: number) {
    // Until the former reply has arrived, its words would be offered again.
    await replying.get(this.contentId)
    if (!(await this.checkCanJoin())) return
    const latest = this.lists.own.get().get('data').first()
    askReply(kind, {
      draft: `reply ${this.contentId}`,
      image: latest?.get('coverImage') ?? '',
      send: (reply) => {
        const sending = this.sendReply(kind, reply)
        replying.set(this.contentId, sending)
        return sending
      },
    })
  },
  /** Gives whether the activity has taken it. */
  async sendReply(kind: number, reply: Reply) {
    if (!(await this.enter(reply))) return false
    if (kind === Kind.GUESS_NUMBER && this.isOnTop()) {
      message('参与猜一猜成功，分享朋友圈即可获得提示，明天继续参与噢')
      dialog.openWxShareTip('点击这里\n分享朋友圈\n即可获得提示', () => this.fetch())
    } else this.fetch()
    return true
  },

  /** Applies in the words that the activity wants. */
  async applyUse(text: string) {
    if (!(await this.checkCanJoin())) return
    if (await withLoading(this.enter({ text }))) await this.fetch()
  },

  /** Posts a reply and enters it, once. */
  async enter(reply: { text: string; image?: string }) {
    const { contentId } = this
    const sent = await sendOnce<number>(`reply ${contentId}`, {
      words: reply,
      send: () => http.post('/activity/comment', { contentId, ...reply }),
      // Nobody sees a reply before it is entered: one whose answer was lost may stay behind.
      find: async () => null,
      complete: (posted) => joinActivity(contentId, posted),
    })
    return Boolean(sent)
  },

  /** Gives the address of the entry for which friends vote; enters the viewer first where there is none. */
  async assist(clientId: number) {
    const { own } = this.lists
    const findLink = () => own.get().get('data').first()?.get('link')
    // Only who is known to have no entry gets one.
    if (!(await own.fetch())) return
    const link = findLink()
    if (link || !(await this.checkCanJoin())) return link
    if (!(await withLoading(joinActivity(this.contentId, clientId)))) return
    await this.fetch()
    return findLink()
  },

  /** Gives whether the viewer may join. Who has left the page meanwhile joins no more. */
  async checkCanJoin() {
    return (await checkCanJoin(this.contentId)) && this.isOnTop()
  },

  getKind() {
    return this.activity.get().get('activityAwardType') ?? 0
  },
  getActivityData() {
    return this.activity.get()
  },
  getNewComponentData() {
    return this.lists.all.get()
  },
  getNewClientComponentData() {
    return this.lists.own.get()
  },
  getCandidateComponentData() {
    return this.lists.candidates.get()
  },
  getRandComponentData() {
    return this.randComponentData
  },
})
export type activityModel = InstanceType<typeof activityModel>
