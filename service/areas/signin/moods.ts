import type { MoodShowEntry, MoodWordLists } from '@/view/pages/signin/mood/moodTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getSampleAuthorIds } from '../../shared/lookup'
import { getAuthorFields } from '../../shared/rows'
import { createStateGetter } from '../../stateGetters'

const FIRST_WORD_ID = 15_301
const FIRST_MOOD_ID = 15_401

const moodWordTexts: Record<keyof MoodWordLists, string[]> = {
  color: ['红色', '黄色', '绿色', '紫色'],
  fruit: ['草莓', '柠檬', '芒果', '葡萄'],
  mood: ['甜蜜', '酸爽', '开心', '平静'],
}

const moodWords = Object.fromEntries(
  Object.entries(moodWordTexts).map(([list, texts], column) => [
    list,
    texts.map((text, row) => ({ pointSignActivityShowMoodId: FIRST_WORD_ID + column * 10 + row, text })),
  ]),
)

interface Mood {
  id: number
  clientId: number
  mood: string
}

/** The moods that members have shared at their daily check-in, oldest first. */
const getMoods = createStateGetter((state): Mood[] =>
  getSampleAuthorIds(state).map((clientId, index) => {
    const [color, fruit, mood] = Object.values(moodWordTexts).map(
      (texts, column) => texts[(index + column) % texts.length],
    )
    return { id: FIRST_MOOD_ID + index, clientId, mood: `我今天的心情像${color}的${fruit}一样${mood}` }
  }),
)

function toMoodEntry(call: ApiCall, entry: Mood): MoodShowEntry {
  const { id, clientId, mood } = entry
  const { clientName, clientImage } = getAuthorFields(call, clientId)
  const text = '<p>水果有四季，心情也有。今天的味道，正好烤进一炉小蛋糕里，分给身边的人尝尝吧。</p>'
  return {
    pointSignActivityShowId: id,
    clientId,
    clientName,
    clientImage,
    mood,
    floor: getMoods(call).indexOf(entry) + 1,
    moodStory: { text },
  }
}

const getOwnMoods = (call: ApiCall) => getMoods(call).filter(({ clientId }) => clientId === call.member.clientId)

export const moodHandlers: RequestHandlers = {
  'GET /sign/getMoodWord': () => moodWords,
  'GET /sign/getAllMood': (call) => call.paginate(getMoods(call).toReversed(), (entry) => toMoodEntry(call, entry)),
  'GET /sign/getClientMood': (call) => ({ data: getOwnMoods(call).map((entry) => toMoodEntry(call, entry)) }),

  'POST /sign/joinMoodShow': (call) => {
    const { state, member } = call
    const mood = call.text('mood')
    if (!mood) throw new RequestError('请选择你的心情')
    if (getOwnMoods(call).length) throw new RequestError('今天已经晒过心情了')
    getMoods(call).push({ id: state.nextId++, clientId: member.clientId, mood })
    member.sign = mood
  },
}
