import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import type { Medal } from './medalTypes'

/** The medal that the screen's address names. It has no id before it has been fetched. */
export const medalModel = Models.createClass({
  medal: rec({}) as Immutable<Partial<Pick<Medal, 'medalId' | 'description'>>>,
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const medal = await ask<Medal>('/medal/get', { medalId: this.getSegment(1) })
    this.hasFailed = !medal
    if (medal) this.medal = toImmutable(medal)
    this.change()
  },

  get() {
    return this.medal
  },
})
export type medalModel = InstanceType<typeof medalModel>
