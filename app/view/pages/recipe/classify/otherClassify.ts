import { toImmutable } from '@/core/util/immutable'
import type { ClassifyPath } from '../recipeTypes'

export const OTHER_CLASSIFY_ID = 10319

const emptyClassifyEntry = { classifyId: 0, classifyName: '' }

/**
 * The category "other", for recipes that don't fit into any category. The entries for its parent categories are empty.
 */
export const otherClassifyPath = toImmutable<ClassifyPath>([
  emptyClassifyEntry,
  emptyClassifyEntry,
  { classifyId: OTHER_CLASSIFY_ID, classifyName: '其他' },
])
