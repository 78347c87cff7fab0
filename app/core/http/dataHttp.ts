import { type ApiResponse, http, type Success } from './http'

/** Only called for successful responses: failed requests throw an error. */
const getData = <T>(response: ApiResponse<T>) => (response as Success<T>).data

/**
 * Sends requests that resolve to the response's `data`, and reject if they fail. The app's pages use `fetchData` and
 * `sendToServer` instead, which show error messages.
 */
export const dataHttp = {
  get: async <T = unknown>(url: string, params?: object) => getData(await http.get<T>(url, params, undefined, true)),
  post: async <T = unknown>(url: string, params?: object) => getData(await http.post<T>(url, params, undefined, true)),
}
