import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import type { Client } from '@/view/shared/client'

/** The user's own record with the level. It has no id before it has been fetched. */
export const levelModel = Models.createClass({
  client: rec({}) as Immutable<Client>,
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const client = await ask<Client>('/v2/client/get')
    this.hasFailed = !client
    if (client) this.client = toImmutable(client)
    this.change()
  },

  get() {
    return this.client
  },
})
export type levelModel = InstanceType<typeof levelModel>
