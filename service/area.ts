import type { Answer, Answers, Call } from './call'
import type { Content } from './records'
import type { State } from './state'

/** A part of the service with answers, content and state of its own. */
export interface Area {
  answers: Answers[]
  /** The first and the last id of its sample records. */
  ids?: readonly [first: number, last: number]
  /** Its sample content, which every list of content shows. What earlier areas have is in the state already. */
  contents?: (state: State) => Content[]
  /** What it does with the websockets that the app opens at these paths. */
  sockets?: Record<`/${string}`, (call: Call, socket: WebSocket) => void>
}

/** All answers by their question. Of two answers to the same one, one would be lost. */
export function joinAnswers(areas: Area[]) {
  const joined = new Map<string, Answer>()
  for (const [question, answer] of areas.flatMap(({ answers }) => answers).flatMap(Object.entries)) {
    if (joined.has(question)) throw new Error(`${question} is answered twice`)
    joined.set(question, answer)
  }
  return joined
}

/** Fills the state with the content of all areas. */
export function addContents(state: State, areas: Area[]) {
  for (const { contents = () => [], ids: [first, last] = [0, 0] } of areas) {
    for (const content of contents(state)) {
      const { contentId, title } = content
      const name = `Content ${contentId}, "${title}",`
      if (contentId < first || contentId > last)
        throw new Error(`${name} lies outside its area's ids ${first} to ${last}`)
      if (state.contents.has(contentId)) throw new Error(`${name} has an id that is taken`)
      state.contents.set(contentId, content)
    }
  }
}
