import { message } from '@/core/util/message'
import { type ApiResponse, http } from './http'

function explain<T>(answer: ApiResponse<T>) {
  if (answer.code !== 0) message(answer.msg)
  return answer
}

const load = async <T>(path: string, params?: object) => explain(await http.get<T>(path, params)).data

/**
 * Asks the service for data: `const rows = await ask<Row[]>('/dish/getHot', { type })`.
 * Gives undefined after a failure, of which the user has read by then, so that `if (!rows) return` is all that is left.
 *
 * It is a GET for a load that starts by itself: silent when no answer comes. For what the user has just done or
 * chosen use `ask.onTap`, which then says that the network fails, or `ask.post`, which does the same by a POST.
 */
export const ask = Object.assign(load, {
  onTap: async <T>(path: string, params?: object) => explain(await http.getOnTap<T>(path, params)).data,
  post: async <T>(path: string, params?: object) => explain(await http.post<T>(path, params)).data,
})

const send = async (path: string, params?: object) => explain(await http.post(path, params)).code === 0

/**
 * Tells the service what the user has done: `if (await tell('/client/report', { reason })) message('举报成功')`.
 * Gives whether the service has accepted it. After a failure the user has read why, also when no answer came.
 * It is a POST; some endpoints want `tell.get`.
 */
export const tell = Object.assign(send, {
  get: async (path: string, params?: object) => explain(await http.getOnTap(path, params)).code === 0,
})
