import { addContents } from './area'
import { areas } from './areas'
import { createMembers } from './areas/account/members'
import { createComments } from './areas/social/comments'
import { addSampleMarks } from './areas/social/sampleMarks'
import { type Comment, type Content, FIRST_NEW_ID, type Member } from './records'

/** What the whole service shares. What only one area needs lies in its `ownState`. */
export interface State {
  members: Map<number, Member>
  contents: Map<number, Content>
  comments: Comment[]
  /** What members have done, and when: "like 12 1001" means that member 12 likes content 1001. */
  marks: Map<string, string>
  /** The logged-in member of each cookie. */
  sessions: Map<string, number>
  /** Uploaded and generated pictures by name. */
  files: Map<string, { type: string; bytes: Buffer }>
  /** Codes sent by SMS, by phone, and those that pictures show, by picture. */
  codes: Map<string, string>
  /** What happens when an order is paid. */
  orders: Map<string, () => void>
  /** What the app has asked for and nothing answers yet. */
  unanswered: Set<string>
  /** What belongs to single areas, by the function that has created it. */
  own: Map<unknown, unknown>
  /** The id of the next record. */
  nextId: number
}

/** The sample content, as at every start and after every reset. */
export function createState() {
  const state: State = {
    members: createMembers(),
    contents: new Map(),
    comments: [],
    marks: new Map(),
    sessions: new Map(),
    files: new Map(),
    codes: new Map(),
    orders: new Map(),
    unanswered: new Set(),
    own: new Map(),
    nextId: FIRST_NEW_ID,
  }
  addContents(state, areas)
  state.comments = createComments(state)
  addSampleMarks(state)
  return state
}
