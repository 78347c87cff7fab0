import { toImmutable } from '@/core/util/immutable'
import type { ClassifyPath } from '../recipeTypes'

/** Id of the category for recipes that fit in no other one. */
export const OTHER_CLASSIFY_ID = 10319

const emptyClassifyEntry = { classifyId: 0, classifyName: '' }

export const otherClassifyPath = toImmutable<ClassifyPath>([
  emptyClassifyEntry,
  emptyClassifyEntry,
  { classifyId: OTHER_CLASSIFY_ID, classifyName: '其他' },
])
