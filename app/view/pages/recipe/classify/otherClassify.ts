import { toImmutable } from '@/core/util/immutable'
import type { ClassifyPath } from '../recipeTypes'

/** Id of the category for recipes that fit in no other one. */
export const OTHER_CLASSIFY_ID = 10319

const emptyEntry = { classifyId: 0, classifyName: '' }

export const otherClassifyPath = toImmutable<ClassifyPath>([
  emptyEntry,
  emptyEntry,
  { classifyId: OTHER_CLASSIFY_ID, classifyName: '其他' },
])
