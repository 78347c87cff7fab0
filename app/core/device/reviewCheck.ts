import { IS_REVIEW } from '@/core/router/hosts'

/** Whether the app runs as the store's reviewers see it. */
export const reviewCheck = { check: async () => IS_REVIEW }
