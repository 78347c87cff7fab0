import { toImmutable } from '@/core/util/immutable'
import type { ClassifyPath } from '../recipeTypes'

/** What a recipe is filed under that fits no category. */
export const OTHER_CLASSIFY_ID = 10319

const nowhere = { classifyId: 0, classifyName: '' }

export const otherClassifyPath = toImmutable<ClassifyPath>([
  nowhere,
  nowhere,
  { classifyId: OTHER_CLASSIFY_ID, classifyName: '其他' },
])
