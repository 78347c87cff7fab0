import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { message } from '@/core/util/message'
import type { MoodShowEntry, MoodWordLists } from './moodTypes'

type KeyedMood = MoodShowEntry & { key: number }

export const signinShowMoodModel = Models.createClass({
  ownMoods: declareField<LoadedRecord<{ data: MoodShowEntry[] }>>(),
  words: declareField<LoadedRecord<MoodWordLists>>(),
  allMoodData: declareField<PageHelper<KeyedMood>>(),

  initialize() {
    this.ownMoods = new LoadedRecord(this, async (get) => {
      const moods = await get<{ data: MoodShowEntry[] | null } | null>('/sign/getClientMood')
      // `null` is a valid response: the user hasn't posted a mood yet. Only `undefined` means that loading has failed.
      return moods === undefined ? undefined : { data: moods?.data ?? [] }
    })
    this.words = new LoadedRecord<MoodWordLists>(this, '/sign/getMoodWord')
    this.allMoodData = new PageHelper(
      this,
      '/sign/getAllMood',
      ({ data, count }: { data: MoodShowEntry[]; count: number }) => ({
        data: data.map((entry) => ({ ...entry, key: entry.pointSignActivityShowId })),
        count,
      }),
    )
  },

  fetchClientMoodData() {
    return this.ownMoods.fetch()
  },
  fetchMoodTypeData() {
    return this.words.fetch()
  },
  fetchAllMoodData() {
    return this.allMoodData.fetch()
  },

  /**
   * Posts the user's mood. Reloads the moods even after an error: the mood may have been saved although the response
   * was lost.
   */
  async joinMoodShow(mood: string) {
    if (await sendToServer('/sign/joinMoodShow', { mood })) message('心情提交成功！\n已帮你同步到主页签名啦！')
    await Promise.all([this.fetchClientMoodData(), this.fetchAllMoodData()])
  },
})
export type signinShowMoodModel = InstanceType<typeof signinShowMoodModel>
