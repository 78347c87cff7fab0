/** The mood that somebody has posted. */
export interface MoodShowEntry {
  pointSignActivityShowId: number
  clientId: number
  clientName: string
  clientImage: string
  mood: string
  /** Its place among all moods, the first one being 1. */
  floor: number
  /** What the service answers to it, in HTML. */
  moodStory?: { text: string }
}

export interface MoodWord {
  pointSignActivityShowMoodId: number
  text: string
}

/** What a mood is put together from: it is like a fruit of some colour. */
export interface MoodWords {
  color: MoodWord[]
  fruit: MoodWord[]
  mood: MoodWord[]
}
