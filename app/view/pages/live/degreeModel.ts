import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** A level, such as "入门". */
export interface EducationDegree {
  educationDegreeId: number
  title: string
}

/** The levels that lessons can have. */
export const degreeModel = Models.createClass({
  degreeData: List<Immutable<EducationDegree>>(),

  async getDegree() {
    const degrees = await ask<EducationDegree[]>('/degree/getAll')
    if (degrees) this.degreeData = toImmutable(degrees)
    this.change()
  },
})
export type degreeModel = InstanceType<typeof degreeModel>
