import { http } from './http'

/** Requests that resolve to the answer's `data` and reject on every failure. */
export const dataHttp = {
  get: async <T = unknown>(url: string, params?: object) => (await http.get<T>(url, params, undefined, true)).data,
  post: async <T = unknown>(url: string, params?: object) => (await http.post<T>(url, params, undefined, true)).data,
}
