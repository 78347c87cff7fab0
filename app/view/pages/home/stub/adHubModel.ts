import { Models } from '@/core/framework/createClass'
export const adHubModel = Models.createClass({ async fetch(_location: number) {} })
export type adHubModel = InstanceType<typeof adHubModel>
