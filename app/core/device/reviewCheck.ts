import { IS_REVIEW } from '@/core/router/hosts'

/** Whether this version of the app is for the app store's reviewers. */
export const reviewCheck = { check: async () => IS_REVIEW }
