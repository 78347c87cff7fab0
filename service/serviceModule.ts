import type { ApiCall, RequestHandler, RequestHandlers } from './apiCall'
import type { Content } from './records'
import type { State } from './state'

/** A feature area of the sample service (recipes, courses, …) with its request handlers and sample content. */
export interface ServiceModule {
  handlers: RequestHandlers[]
  /**
   * First and last id for the area's sample records, so that areas don't use the same ids. Only ids of content from
   * `createContents` are checked.
   */
  idRange?: readonly [first: number, last: number]
  /**
   * Creates the area's sample content. `state` already has the content of the areas before this one in
   * `serviceModules`.
   */
  createContents?: (state: State) => Content[]
  /** Called when the app opens a websocket at the path, e.g. "/live/teacher". */
  websocketHandlers?: Record<`/${string}`, (call: ApiCall, socket: WebSocket) => void>
}

export function mergeHandlers(areas: ServiceModule[]) {
  const handlers = new Map<string, RequestHandler>()
  for (const [endpoint, handler] of areas.flatMap(({ handlers }) => handlers).flatMap(Object.entries)) {
    if (handlers.has(endpoint)) throw new Error(`${endpoint} has two handlers`)
    handlers.set(endpoint, handler)
  }
  return handlers
}

export function addSampleContents(state: State, areas: ServiceModule[]) {
  for (const { createContents = () => [], idRange: [first, last] = [0, 0] } of areas) {
    for (const content of createContents(state)) {
      const { contentId, title } = content
      const name = `Content ${contentId}, "${title}",`
      if (contentId < first || contentId > last)
        throw new Error(`${name} lies outside its area's ids ${first} to ${last}`)
      if (state.contents.has(contentId)) throw new Error(`${name} has an id that is taken`)
      state.contents.set(contentId, content)
    }
  }
}
