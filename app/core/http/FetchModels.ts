import { type Class, type ModelMembers, Models } from '@/core/framework/createClass'
import { http } from './http'

interface FetchMembers {
  fetchGet<T = unknown>(url: string, params?: object): Promise<T>
  fetchPost<T = unknown>(url: string, params?: object): Promise<T>
}

const fetchMembers: FetchMembers = {
  fetchGet: async <T>(url: string, params?: object) => (await http.get<T>(url, params, undefined, true)).data,
  fetchPost: async <T>(url: string, params: object = {}) => (await http.post<T>(url, params, undefined, true)).data,
}

/** Models whose requests resolve to the answer's `data` and throw when the service refuses. */
export const FetchModels = {
  createClass<S extends object>(spec: S & ThisType<S & ModelMembers & FetchMembers>) {
    return Models.createClass(Object.assign(spec, fetchMembers)) as Class<S & ModelMembers & FetchMembers>
  },
}
