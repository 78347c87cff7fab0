import { settings } from '@/core/settings'

export const HOST = settings.host
export const API_HOST = settings.apiHost
export const API_HOST_1 = settings.apiHost1
export const IS_REVIEW = false
export const INNER_VERSION = settings.innerVersion
