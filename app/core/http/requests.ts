import { message } from '@/core/util/message'
import { scheduleRetry } from '@/core/util/scheduleRetry'
import { type ApiResponse, http } from './http'

function showErrorIfFailed<T>(response: ApiResponse<T>) {
  if (response.code !== 0) message(response.msg)
  return response
}

const load = async <T>(path: string, params?: object) => showErrorIfFailed(await http.get<T>(path, params)).data

async function loadQuietly<T>(path: string, params?: object): Promise<T | undefined> {
  for (let attempt = 0; ; attempt++) {
    const response = await http.get<T>(path, params)
    // Give up if there was any response, even an HTTP error: the connection works, so waiting for a new one could take
    // forever.
    if (response.code !== undefined) return response.data
    await new Promise<void>((resolve) => void scheduleRetry(attempt, resolve))
  }
}

/**
 * Loads data from the server: `const rows = await fetchData<Row[]>('/dish/getHot', { type })`.
 * Resolves to undefined if the request fails. Callers needn't show an error message: `if (!rows) return` is enough.
 *
 * - `fetchData` sends a GET request when a page loads. It shows the server's error messages, but no network errors.
 * - `fetchData.onTap` sends a GET request after a tap of the user. It shows network errors, too.
 * - `fetchData.post` sends a POST request after a tap of the user. It shows network errors, too.
 * - `fetchData.quietly` sends a GET request for secondary content. It shows no errors. If no response arrives, it retries
 *   a few times after a delay, and when the network is back.
 */
export const fetchData = Object.assign(load, {
  onTap: async <T>(path: string, params?: object) => showErrorIfFailed(await http.getOnTap<T>(path, params)).data,
  post: async <T>(path: string, params?: object) => showErrorIfFailed(await http.post<T>(path, params)).data,
  quietly: loadQuietly,
})

const send = async (path: string, params?: object) => showErrorIfFailed(await http.post(path, params)).code === 0

/**
 * Sends a user action to the server: `if (await sendToServer('/client/report', { reason })) message('举报成功')`.
 * Resolves to true if the server has accepted the action. Otherwise the user has already seen an error message.
 * Sends a POST request; use `sendToServer.get` for endpoints that require GET.
 */
export const sendToServer = Object.assign(send, {
  get: async (path: string, params?: object) => showErrorIfFailed(await http.getOnTap(path, params)).code === 0,
})
