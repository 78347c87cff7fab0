import { List } from 'immutable'
import type { Page } from '@/components/content/contentItem'
import { dialog } from '@/core/dialog/dialog'
import { withLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { oneAtATime } from '@/core/util/oneAtATime'
import {
  type ActivityComponent,
  type ActivityRow,
  checkCanJoin,
  joinActivity,
  reportShare,
  voteRow,
} from '@/view/shared/activity'
import { ActivityTypeEnum, ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { Activity, ActivityViewer } from './activityTypes'
import { entryLists, isContest } from './entryLists'
import { isScreening } from './phase'
import { askReply, type Reply } from './reply/askReply'

interface RandomAnswer {
  activity: { component: Page<ActivityComponent> }
}

const STARS = 3
const CLOSED = '活动参与时间已经过了哦，入围作品筛选中，请耐心等候投票时间～'
const REPLIES: number[] = [Kind.GUESS_NUMBER, Kind.TEXT_REPLY, Kind.IMAGE_REPLY]
const APPLICATIONS: number[] = [Kind.TRIAL_APPLY, Kind.POINT_RANK_APPLY]

/** The activity that the screen's address names, its entries, and the ways to join that need no page of their own. */
export const activityModel = Models.createClass({
  contentId: '',
  /** Undefined until it has come. */
  activityData: slot<Immutable<Activity> | undefined>(),
  clientData: toImmutable<ActivityViewer>({ clientId: 0 }),
  /** The last load was refused or never answered. */
  hasFailed: false,
  lists: slot<ReturnType<typeof entryLists>>(),
  /** Some entries, others each time. */
  randComponentData: List<ActivityRow>(),
  /** What the viewer has posted and the activity has not taken yet: the next try only joins it. */
  unjoined: slot<number | undefined>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.lists = entryLists(this, { contentId: Number(this.contentId), activityAwardType: 0, activityType: 0 })
    this.addNewComment = oneAtATime(this.addNewComment.bind(this))
    this.applyUse = oneAtATime(this.applyUse.bind(this))
    this.assist = oneAtATime(this.assist.bind(this))
  },

  async fetch() {
    const { contentId } = this
    const answer = await ask<{ activity: Activity; client?: ActivityViewer }>('/activity/get', { contentId })
    this.hasFailed = !answer
    if (answer) {
      // Which lists there are depends on the kind.
      if (!this.activityData) this.lists = entryLists(this, answer.activity)
      this.activityData = toImmutable(answer.activity)
      this.clientData = toImmutable(answer.client ?? { clientId: 0 })
    }
    this.change()
    const { all, own, candidates } = this.lists
    await Promise.all([all, own, candidates].map((list) => list.fetch()))
  },

  fetchMore() {
    return this.lists.all.fetchNext()
  },
  fetchMoreCandidate() {
    return this.lists.candidates.fetchNext()
  },
  /** More of the viewer's own entries. */
  clickFetchMore() {
    return this.lists.own.fetchNext()
  },

  /** A failure says nothing: the entries on screen stay, and others come soon. */
  async fetchRandComponent(pageSize = STARS) {
    const { contentId, lists } = this
    const path = '/activity/getrandcomponent'
    const { data } = await http.get<RandomAnswer>(path, { contentId, pageIndex: 0, pageSize })
    if (!data) return
    this.randComponentData = toImmutable(data.activity.component.data.map(lists.complete))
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
    this.activityData = this.activityData?.set('isShowRank', true)
    this.change()
    done?.()
  },

  /** Joins in the way of the activity's kind. */
  join() {
    const { activityData } = this
    if (!activityData) return
    const kind = this.getKind()
    const isByRecipe = activityData.get('activityType') === ActivityTypeEnum.RECIPE
    if (kind === Kind.RECIPE_CONTEST || isByRecipe) {
      const isClosed = (kind === Kind.RECIPE_CONTEST || isContest(kind)) && isScreening(activityData)
      return isClosed ? message(CLOSED) : this.addNewRecipe()
    }
    if (isContest(kind) || activityData.get('activityType') === ActivityTypeEnum.DISH) return this.addNewDish()
    if (REPLIES.includes(kind)) return this.addNewComment(kind)
    if (APPLICATIONS.includes(kind)) return this.applyUse(activityData.get('activityApplyText') ?? '')
  },

  async addNewRecipe() {
    const { contentId: activityContentId } = this
    if (await this.checkCanJoin()) page.go(withQuery('/recipe/firstEdit', { activityContentId }))
  },
  async addNewDish() {
    const { contentId: activityId, activityData } = this
    const activityAwardType = activityData?.get('activityAwardType')
    if (!(await this.checkCanJoin())) return
    page.go(withQuery('/dish/edit', { parentContentId: 0, activityId, activityAwardType }))
  },

  /** Asks for a reply until the service has taken it or the viewer gives up, and enters it. */
  async addNewComment(kind: number) {
    if (!(await this.checkCanJoin())) return
    const latest = this.lists.own.get().get('data').first()
    let reply: Reply | undefined = { text: '', image: latest?.get('coverImage') ?? '' }
    while (!this.unjoined && this.isOnTop()) {
      reply = await askReply(kind, reply)
      if (!reply) return
      this.unjoined = await withLoading(this.post(reply))
    }
    if (!(await this.joinPosted())) return
    if (kind !== Kind.GUESS_NUMBER || !this.isOnTop()) return this.fetch()
    message('参与猜一猜成功，分享朋友圈即可获得提示，明天继续参与噢')
    dialog.openWxShareTip('点击这里\n分享朋友圈\n即可获得提示', () => this.fetch())
  },

  /** Applies in the words that the activity wants. */
  async applyUse(text: string) {
    if (!(await this.checkCanJoin())) return
    this.unjoined ??= await this.post({ text })
    if (this.unjoined && (await this.joinPosted())) await this.fetch()
  },

  /** Gives the address of the entry for which friends vote; enters the viewer first where there is none. */
  async assist(clientId: number) {
    const findLink = () => this.lists.own.get().get('data').first()?.get('link')
    await this.lists.own.settled()
    const link = findLink()
    if (link || !(await this.checkCanJoin())) return link
    if (!(await withLoading(joinActivity(this.contentId, clientId)))) return
    await this.fetch()
    return findLink()
  },

  post(reply: { text: string; image?: string }) {
    return ask.post<number>('/activity/comment', { contentId: this.contentId, ...reply })
  },

  async joinPosted() {
    const isJoined = !!this.unjoined && (await withLoading(joinActivity(this.contentId, this.unjoined)))
    if (isJoined) this.unjoined = undefined
    return isJoined
  },

  /** Gives whether the viewer may join. Who has left the page meanwhile joins no more. */
  async checkCanJoin() {
    return (await checkCanJoin(this.contentId)) && this.isOnTop()
  },

  getKind() {
    return this.activityData?.get('activityAwardType') ?? 0
  },
  getActivityData() {
    return this.activityData
  },
  getClientData() {
    return this.clientData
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
