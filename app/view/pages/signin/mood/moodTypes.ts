/** A mood that a user has posted. */
export interface MoodShowEntry {
  pointSignActivityShowId: number
  clientId: number
  clientName: string
  clientImage: string
  mood: string
  /** Position in the list of all moods. The first mood that was posted has the number 1. */
  floor: number
  /** A short text from the editors that goes with the mood, as HTML. */
  moodStory?: { text: string }
}

export interface MoodWord {
  pointSignActivityShowMoodId: number
  text: string
}

/** Words that users choose from to describe their mood: "My mood is as [mood] as a [color] [fruit]". */
export interface MoodWordLists {
  color: MoodWord[]
  fruit: MoodWord[]
  mood: MoodWord[]
}
