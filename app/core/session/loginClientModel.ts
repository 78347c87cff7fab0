import { Map as ImmutableMap } from 'immutable'
import { Models } from '@/core/framework/createClass'

export interface SessionFields {
  clientId: number
  name: string
  image: string
  createTime?: string
  phone?: string
  isMaster?: number
}
export type SessionClient = ImmutableMap<keyof SessionFields | (string & {}), any>

let client: SessionClient = ImmutableMap({ clientId: 0, name: '', image: '' })

/** Stand-in until the real session is written. */
export const loginClientModel = Models.createClass({
  get: () => client,
  getInitPromise: () => Promise.resolve(),
  set(next: SessionFields | null) {
    client = ImmutableMap(next ?? { clientId: 0, name: '', image: '' }) as never
  },
  fetch(_callback?: (data?: SessionFields) => void) {},
})
