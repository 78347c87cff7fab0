import type { ModelMembers } from '@/core/framework/createClass'
import { withQuery } from '@/core/router/url'

/** The page of what the keyword finds, for the kind of search that the model's screen was opened for. */
export const linkToResults = (keyword: string, model: Pick<ModelMembers, 'getQueryArgv'>) =>
  withQuery(`/search/detail/${encodeURIComponent(keyword)}`, {
    type: model.getQueryArgv('type'),
    clientId: model.getQueryArgv('clientId'),
  })
