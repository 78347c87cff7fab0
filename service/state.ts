import type { Call } from './call'
import { createComments } from './content/comments'
import { createContents } from './content/contents'
import { createMembers } from './content/members'
import type { Phone } from './phones'
import type { Appeal, SocialBind } from './records'

/** Everything that the service knows. It lives in memory and begins anew with every start. */
export function createState() {
  const members = createMembers()
  const contents = createContents([...members.values()])
  return {
    members,
    contents,
    comments: createComments([...members.keys()], [...contents.values()]),
    /** What members have done: "like 12 1001" means that member 12 likes content 1001. */
    marks: new Set<string>(),
    /** The logged-in member of each cookie. */
    sessions: new Map<string, number>(),
    /** Uploaded and generated pictures by name. */
    files: new Map<string, { type: string; bytes: Buffer }>(),
    /** Codes sent by SMS, by phone, and those that pictures show, by picture. */
    codes: new Map<string, string>(),
    /** What the app gets for a right code and shows in the next request. */
    pictureProofs: new Set<string>(),
    phoneProofs: new Map<string, Phone>(),
    /** Social logins that are proven and can be bound, by their token. */
    bindTokens: new Map<string, SocialBind>(),
    /** Task notices that wait for their member. */
    notices: new Map<number, Call['notice']>(),
    appeals: [] as Appeal[],
    pushSwitches: new Map<number, Record<string, number>>(),
    /** Members who get messages from the service's WeChat account. */
    serviceAccountFollowers: new Set([12]),
    addresses: new Map<number, { receiver: string; phone: string; address: string }>(),
    isRated: false,
    /** What takes part in each activity, newest first. */
    activityEntries: new Map([[9901, [9003, 9006, 9001, 9011]]]),
    nextId: 100_001,
  }
}

export type State = ReturnType<typeof createState>
