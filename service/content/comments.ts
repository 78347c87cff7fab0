import type { Comment } from '../records'

export const createComments = (): Comment[] => []
