import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { PageHelper } from '@/core/list/PageHelper'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { MoodShowEntry, MoodWords } from './moodTypes'

type MoodRow = MoodShowEntry & { key: number }

export const signinShowMoodModel = Models.createClass({
  /** The user's own moods. Nothing before the first answer. */
  moodData: slot<Immutable<MoodShowEntry[]> | undefined>(),
  /** The last load of the own moods was refused or never answered. */
  hasFailed: false,
  moodTypeData: toImmutable<MoodWords>({ color: [], fruit: [], mood: [] }),
  allMoodData: slot<PageHelper<MoodRow>>(),

  initialize() {
    this.allMoodData = new PageHelper(
      this,
      '/sign/getAllMood',
      ({ data, count }: { data: MoodShowEntry[] | null; count: number }) => ({
        data: (data ?? []).map((entry) => ({ ...entry, key: entry.pointSignActivityShowId })),
        count,
      }),
    )
  },

  async fetchClientMoodData() {
    const moods = await ask<{ data: MoodShowEntry[] | null } | null>('/sign/getClientMood')
    this.hasFailed = moods === undefined
    // Nothing is an answer, too: the user has not posted yet.
    if (moods !== undefined) this.moodData = toImmutable(moods?.data ?? [])
    this.change()
  },
  async fetchMoodTypeData() {
    const words = await ask<MoodWords>('/sign/getMoodWord')
    if (!words) return
    this.moodTypeData = toImmutable(words)
    this.change()
  },
  fetchAllMoodData() {
    return this.allMoodData.fetch()
  },
  fetchAllMoodDataMore() {
    return this.allMoodData.fetchNext()
  },

  /** The page then shows how it stands, also when the answer was lost. */
  async joinMoodShow(mood: string) {
    if (await tell('/sign/joinMoodShow', { mood })) message('心情提交成功！\n已帮你同步到主页签名啦！')
    await Promise.all([this.fetchClientMoodData(), this.fetchAllMoodData()])
  },

  getMoodData() {
    return this.moodData
  },
  getMoodTypeData() {
    return this.moodTypeData
  },
  getAllMoodData() {
    return this.allMoodData.get()
  },
})
export type signinShowMoodModel = InstanceType<typeof signinShowMoodModel>
