import { type ApiResponse, http, type Success } from './http'

/** Failed requests have thrown before they get here. */
const getData = <T>(answer: ApiResponse<T>) => (answer as Success<T>).data

/** Requests that resolve to the response's `data` and reject if they fail. Pages use `fetchData` and `sendToServer`. */
export const dataHttp = {
  get: async <T = unknown>(url: string, params?: object) => getData(await http.get<T>(url, params, undefined, true)),
  post: async <T = unknown>(url: string, params?: object) => getData(await http.post<T>(url, params, undefined, true)),
}
