import { createMembers } from './areas/account/members'
import { createComments } from './areas/social/sampleComments'
import { addSampleMarks } from './areas/social/sampleMarks'
import { type Comment, type Content, FIRST_NEW_ID, type Member } from './records'
import { addSampleContents } from './serviceModule'
import { serviceModules } from './serviceModules'

/** The data that several areas of the sample service use. It's kept in memory, and lost when the service stops. */
export interface State {
  members: Map<number, Member>
  contents: Map<number, Content>
  comments: Comment[]
  /** Time of each like, follow and similar action. The key "like 12 1001" means that member 12 likes content 1001. */
  marks: Map<string, string>
  /** Id of the logged-in member, by session id. */
  sessions: Map<string, number>
  /** Uploaded and generated files by name. */
  files: Map<string, { type: string; bytes: Buffer }>
  /** SMS codes by phone number, and captcha codes by picture id. */
  verificationCodes: Map<string, string>
  /** Callbacks that run when an order is paid, by order id. */
  paymentCallbacks: Map<string, () => void>
  /** Requests from the app that have no handler yet, as "METHOD /path". */
  missingEndpoints: Set<string>
  /** Data that only one area uses, by the function that creates it. See `createStateGetter`. */
  moduleStates: Map<unknown, unknown>
  /** Id for the next record that is created. Members, content, orders and all other records share this counter. */
  nextId: number
}

/** Creates the initial state with all sample content. Called at startup, and when a test resets the service. */
export function createState() {
  const state: State = {
    members: createMembers(),
    contents: new Map(),
    comments: [],
    marks: new Map(),
    sessions: new Map(),
    files: new Map(),
    verificationCodes: new Map(),
    paymentCallbacks: new Map(),
    missingEndpoints: new Set(),
    moduleStates: new Map(),
    nextId: FIRST_NEW_ID,
  }
  addSampleContents(state, serviceModules)
  state.comments = createComments(state)
  addSampleMarks(state)
  return state
}
