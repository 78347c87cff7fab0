export interface ApiResponse<T = unknown> {
  code: number
  msg: string
  data: T
}
export type Params = object
export type Callback<T> = (answer: ApiResponse<T>) => void

/** Stand-in until the real client is written. */
export const http = {
  async get<T = any>(_url: string, _params?: Params | Callback<T>, _callback?: Callback<T>, _isThrowing?: boolean) {
    return { code: 0, msg: '', data: undefined } as unknown as ApiResponse<T>
  },
  async post<T = any>(_url: string, _body?: Params, _callback?: Callback<T>, _isThrowing?: boolean) {
    return { code: 0, msg: '', data: undefined } as unknown as ApiResponse<T>
  },
}
