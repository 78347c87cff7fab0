import { type ApiResponse, http, type Success } from './http'

/** A failure has thrown by then. */
const dataOf = <T>(answer: ApiResponse<T>) => (answer as Success<T>).data

/** Requests that resolve to the answer's `data` and reject on every failure. The pages have `ask` and `tell` instead. */
export const dataHttp = {
  get: async <T = unknown>(url: string, params?: object) => dataOf(await http.get<T>(url, params, undefined, true)),
  post: async <T = unknown>(url: string, params?: object) => dataOf(await http.post<T>(url, params, undefined, true)),
}
