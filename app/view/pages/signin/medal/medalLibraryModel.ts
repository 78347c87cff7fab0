import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { MedalSection } from './medalTypes'

/** All medals that can be earned, in sections. */
export const medalLibraryModel = Models.createClass({
  /** Nothing before the first answer. */
  sections: slot<Immutable<MedalSection[]> | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const sections = await ask<MedalSection[]>('/medal/getAll')
    this.hasFailed = !sections
    if (sections) this.sections = toImmutable(sections)
    this.change()
  },

  get() {
    return this.sections
  },
})
export type medalLibraryModel = InstanceType<typeof medalLibraryModel>
