import { type BaseModel, type Constructor, Models } from '@/core/framework/createClass'
import { dataHttp } from './dataHttp'

const fetchMethods = { fetchGet: dataHttp.get, fetchPost: dataHttp.post }

/**
 * Creates model classes that have `fetchGet` and `fetchPost`. These resolve to the response's `data`, and reject if the
 * request fails.
 */
export const FetchModels = {
  createClass<S extends object>(spec: S & ThisType<S & BaseModel & typeof fetchMethods>) {
    return Models.createClass(Object.assign(spec, fetchMethods)) as Constructor<S & BaseModel & typeof fetchMethods>
  },
}
