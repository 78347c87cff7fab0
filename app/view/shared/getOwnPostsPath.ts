import { loginState } from '@/core/session/loginState'

/** Returns the address of the page that lists the user's own dishes, or questions and answers, newest first. */
export const getOwnPostsPath = (tab: 'dishPage' | 'questionPage') => `/dishshow/${loginState.getClientId()}?type=${tab}`
