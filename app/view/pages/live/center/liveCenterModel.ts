import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { LiveClassroom } from './classroom'

/** The classroom of the teacher whom the screen's address names. */
export const liveCenterModel = Models.createClass({
  /** Undefined until it has come. */
  classroom: slot<Immutable<LiveClassroom> | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  async fetch() {
    const classroom = await ask<LiveClassroom>('/room/get', { clientId: this.getSegment(2) })
    this.hasFailed = !classroom
    if (classroom) {
      const { teacherInfo, course, series } = classroom
      this.classroom = toImmutable({ teacherInfo, course: course ?? [], series: series ?? [] })
    }
    this.change()
  },
})
export type liveCenterModel = InstanceType<typeof liveCenterModel>
