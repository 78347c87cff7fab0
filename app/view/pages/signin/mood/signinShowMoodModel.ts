import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { message } from '@/core/util/message'
import type { MoodShowEntry, MoodWords } from './moodTypes'

type MoodRow = MoodShowEntry & { key: number }

export const signinShowMoodModel = Models.createClass({
  /** The user's own moods. */
  own: slot<LoadedRecord<{ data: MoodShowEntry[] }>>(),
  words: slot<LoadedRecord<MoodWords>>(),
  allMoodData: slot<PageHelper<MoodRow>>(),

  initialize() {
    this.own = new LoadedRecord(this, async (get) => {
      const moods = await get<{ data: MoodShowEntry[] | null } | null>('/sign/getClientMood')
      // Nothing is an answer, too: the user has not posted yet.
      return moods === undefined ? undefined : { data: moods?.data ?? [] }
    })
    this.words = new LoadedRecord<MoodWords>(this, '/sign/getMoodWord')
    this.allMoodData = new PageHelper(
      this,
      '/sign/getAllMood',
      ({ data, count }: { data: MoodShowEntry[] | null; count: number }) => ({
        data: (data ?? []).map((entry) => ({ ...entry, key: entry.pointSignActivityShowId })),
        count,
      }),
    )
  },

  fetchClientMoodData() {
    return this.own.fetch()
  },
  fetchMoodTypeData() {
    return this.words.fetch()
  },
  fetchAllMoodData() {
    return this.allMoodData.fetch()
  },

  /** The page then shows how it stands, also when the answer was lost. */
  async joinMoodShow(mood: string) {
    if (await tell('/sign/joinMoodShow', { mood })) message('心情提交成功！\n已帮你同步到主页签名啦！')
    await Promise.all([this.fetchClientMoodData(), this.fetchAllMoodData()])
  },
})
export type signinShowMoodModel = InstanceType<typeof signinShowMoodModel>
