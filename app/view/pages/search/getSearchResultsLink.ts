import type { BaseModel } from '@/core/framework/createClass'
import { withQuery } from '@/core/router/url'

/**
 * Returns the URL of the results page for a keyword. Takes over the parameters that say what to search for (`type` and
 * `clientId`) from the URL of the model's screen.
 */
export const getSearchResultsLink = (keyword: string, model: Pick<BaseModel, 'getQueryArgv'>) =>
  withQuery(`/search/detail/${encodeURIComponent(keyword)}`, {
    type: model.getQueryArgv('type'),
    clientId: model.getQueryArgv('clientId'),
  })
