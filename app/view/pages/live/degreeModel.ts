import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'

/** A level, such as "入门". */
export interface EducationDegree {
  educationDegreeId: number
  title: string
}

const toRecord = (degreeData: EducationDegree[]) => ({ degreeData })

/** The levels that lessons can have. */
export const degreeModel = recordModel((screen) => new LoadedRecord(screen, '/degree/getAll', {}, toRecord))
