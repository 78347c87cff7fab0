import { type Class, type ModelMembers, Models } from '@/core/framework/createClass'
import { dataHttp } from './dataHttp'

const fetchMembers = { fetchGet: dataHttp.get, fetchPost: dataHttp.post }

/** Models whose requests are those of `dataHttp`: they throw when the service refuses. */
export const FetchModels = {
  createClass<S extends object>(spec: S & ThisType<S & ModelMembers & typeof fetchMembers>) {
    return Models.createClass(Object.assign(spec, fetchMembers)) as Class<S & ModelMembers & typeof fetchMembers>
  },
}
