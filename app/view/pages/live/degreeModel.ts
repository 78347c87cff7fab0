import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'

/** The level of a lesson, e.g. "入门" (beginner). */
export interface EducationDegree {
  educationDegreeId: number
  title: string
}

const toDegreeRecord = (degreeData: EducationDegree[]) => ({ degreeData })

export const degreeModel = createRecordModel((screen) => new LoadedRecord(screen, '/degree/getAll', {}, toDegreeRecord))
