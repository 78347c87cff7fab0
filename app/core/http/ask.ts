import { message } from '@/core/util/message'
import { networkReturn } from '@/core/util/onNetworkReturn'
import { type ApiResponse, http, isUnanswered } from './http'

function explain<T>(answer: ApiResponse<T>) {
  if (answer.code !== 0) message(answer.msg)
  return answer
}

const load = async <T>(path: string, params?: object) => explain(await http.get<T>(path, params)).data

async function quietly<T>(path: string, params?: object): Promise<T | undefined> {
  const answer = await http.get<T>(path, params)
  if (!isUnanswered(answer)) return answer.data
  await networkReturn()
  return quietly(path, params)
}

/**
 * Asks the service for data: `const rows = await ask<Row[]>('/dish/getHot', { type })`.
 * Gives undefined after a failure, of which the user has read by then, so that `if (!rows) return` is all that is left.
 *
 * It is a GET for a load that starts by itself: silent when no answer comes. For what the user has just done or
 * chosen use `ask.onTap`, which then says that the network fails, or `ask.post`, which does the same by a POST.
 *
 * For what stands beside a page's own content there is `ask.quietly`: nobody waits for it, so it says nothing, and comes
 * when the network is back if there was none.
 */
export const ask = Object.assign(load, {
  onTap: async <T>(path: string, params?: object) => explain(await http.getOnTap<T>(path, params)).data,
  post: async <T>(path: string, params?: object) => explain(await http.post<T>(path, params)).data,
  quietly,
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
