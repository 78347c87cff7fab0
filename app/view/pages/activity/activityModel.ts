import { List } from 'immutable'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { RowKey } from '@/core/list/PageHelper'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { withQuery } from '@/core/router/url'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { oneAtATime } from '@/core/util/oneAtATime'
import {
  checkCanJoin,
  type ImmutableActivityEntry,
  joinActivity,
  reportShare,
  voteForEntry,
} from '@/view/shared/activity'
import { ActivityTypeEnum, ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { Activity, CurrentUser } from './activityTypes'
import { createEntryLists, type EntriesResponse, isApplicationKind, isContestKind, isReplyKind } from './entryLists'
import { isScreening } from './phase'
import { openReplyInput, type Reply } from './reply/openReplyInput'

interface ActivityResponse {
  activity: Omit<Activity, 'viewer'>
  client?: CurrentUser
}

const RANDOM_ENTRY_COUNT = 3
const JOINING_CLOSED_TEXT = '活动参与时间已经过了哦，入围作品筛选中，请耐心等候投票时间～'

/**
 * The request that sends the user's latest reply to an activity, by the activity's id. Stored outside the model: the
 * request may still be pending when the user opens the activity again.
 */
const replyRequestsByActivity = new Map<string, Promise<boolean>>()

/**
 * Loads an activity (a contest, raffle or similar) and its entries, and lets users vote and join. The activity's id
 * comes from the screen's URL.
 */
export const activityModel = Models.createClass({
  contentId: '',
  activity: declareField<LoadedRecord<Activity>>(),
  lists: declareField<ReturnType<typeof createEntryLists>>(),
  /** A random sample of the entries, different on every load. */
  randComponentData: List<ImmutableActivityEntry>(),
  /** Ids of replies that are posted, but haven't joined the activity yet. The keys are the replies as JSON. */
  postedReplyIds: declareField<Map<string, number>>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.postedReplyIds = new Map()
    this.lists = createEntryLists(this, { contentId: Number(this.contentId), activityAwardType: 0, activityType: 0 })
    this.activity = new LoadedRecord(this, async (get) => {
      const response = await get<ActivityResponse>('/activity/get', { contentId: this.contentId })
      if (!response) return
      const activity = {
        ...response.activity,
        viewer: response.client ?? { clientId: 0 },
      }
      // The kind of activity decides which requests load the lists. It's known only now, so create the lists again.
      if (this.activity.get().isEmpty()) this.lists = createEntryLists(this, activity)
      return activity
    })
    this.addNewComment = oneAtATime(this.addNewComment.bind(this))
    this.applyUse = oneAtATime(this.applyUse.bind(this))
    this.getOrCreateEntryLink = oneAtATime(this.getOrCreateEntryLink.bind(this))
  },

  async fetch() {
    const activity = this.activity.fetch()
    // On the first load, wait for the activity: its kind decides how the lists are loaded.
    if (this.activity.get().isEmpty()) await activity
    const { all, own, candidates } = this.lists
    await Promise.all([activity, ...[all, own, candidates].map((list) => list.fetch())])
  },
  get loading(): { hasFailed: boolean; onRetry(): unknown } {
    return { ...this.activity.loading, onRetry: () => this.fetch() }
  },

  /** Loads another random sample of the entries. Errors are ignored, because the page reloads the sample regularly. */
  async fetchRandComponent(pageSize = RANDOM_ENTRY_COUNT) {
    const { contentId, lists } = this
    const path = '/activity/getrandcomponent'
    const { data } = await http.get<EntriesResponse>(path, { contentId, pageIndex: 0, pageSize })
    if (!data) return
    this.randComponentData = toImmutable(lists.parseEntries(data).data)
    this.change()
  },

  fetchDishClickLike(key: RowKey) {
    return voteForEntry(this.lists.all, key, key)
  },
  likeCandidateComponent(key: RowKey) {
    return voteForEntry(this.lists.candidates, key, key)
  },

  /** Tells the server that the user has shared the activity. Calls `done` on success. Does nothing for guests. */
  async share(done?: () => void) {
    if (!(await reportShare(this.contentId))) return
    this.activity.setItem(this.activity.get().set('isShowRank', true))
    this.change()
    done?.()
  },

  /**
   * Lets the user join: opens an editor or the reply input, or sends an application, depending on the kind of activity.
   */
  join() {
    const activity = this.activity.get()
    const kind = this.getKind()
    const isByRecipe = activity.get('activityType') === ActivityTypeEnum.RECIPE
    if (kind === Kind.RECIPE_CONTEST || isByRecipe) {
      const isClosed = (kind === Kind.RECIPE_CONTEST || isContestKind(kind)) && isScreening(activity)
      return isClosed ? message(JOINING_CLOSED_TEXT) : this.addNewRecipe()
    }
    if (isContestKind(kind) || activity.get('activityType') === ActivityTypeEnum.DISH) return this.addNewDish()
    if (isReplyKind(kind)) return this.addNewComment(kind)
    if (isApplicationKind(kind)) return this.applyUse(activity.get('activityApplyText') ?? '')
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

  /** Lets the user write a reply to join the activity. */
  async addNewComment(kind: number) {
    // Wait until the previous reply is sent. Until then, its text is a draft, and the input would show it again.
    await replyRequestsByActivity.get(this.contentId)
    if (!(await this.checkCanJoin())) return
    const latest = this.lists.own.get().get('data').first()
    openReplyInput(kind, {
      draft: `reply ${this.contentId}`,
      image: latest?.get('coverImage') ?? '',
      send: (reply) => {
        const sending = this.sendReply(kind, reply)
        replyRequestsByActivity.set(this.contentId, sending)
        return sending
      },
    })
  },
  /** Resolves to true if the user has joined the activity with the reply. */
  async sendReply(kind: number, reply: Reply) {
    if (!(await this.joinWithReply(reply))) return false
    if (kind === Kind.GUESS_NUMBER && this.isOnTop()) {
      message('参与猜一猜成功，分享朋友圈即可获得提示，明天继续参与噢')
      dialog.openWxShareTip('点击这里\n分享朋友圈\n即可获得提示', () => this.fetch())
    } else this.fetch()
    return true
  },

  /** Sends the user's application, e.g. to test a product. Its text is the same for all users. */
  async applyUse(text: string) {
    if (!(await this.checkCanJoin())) return
    if (await withLoading(this.joinWithReply({ text }))) await this.fetch()
  },

  /**
   * Joins the activity with a reply. This takes two requests: the first one posts the reply, the second one adds it to
   * the activity's entries. If only the second request fails, the next call with the same reply repeats only that
   * request.
   */
  async joinWithReply(reply: { text: string; image?: string }) {
    const { contentId, postedReplyIds } = this
    const key = JSON.stringify(reply)
    const replyId =
      postedReplyIds.get(key) ?? (await fetchData.post<number>('/activity/comment', { contentId, ...reply }))
    if (!replyId) return false
    postedReplyIds.set(key, replyId)
    const hasJoined = await joinActivity(contentId, replyId)
    if (hasJoined) postedReplyIds.delete(key)
    return hasJoined
  },

  /** Resolves to the link of the user's own entry, for which friends can vote. Creates the entry if there is none. */
  async getOrCreateEntryLink(clientId: number) {
    const { own } = this.lists
    const findLink = () => own.get().get('data').first()?.get('link')
    // If the user's entries can't be loaded, don't create one: there may be one already.
    if (!(await own.fetch())) return
    const link = findLink()
    if (link || !(await this.checkCanJoin())) return link
    if (!(await withLoading(joinActivity(this.contentId, clientId)))) return
    await this.fetch()
    return findLink()
  },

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
