import { createRecordModel } from '@/core/list/createRecordModel'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Client } from '../client/clientTypes'

/** The logged-in user, with their level and points. */
export const levelModel = createRecordModel((screen) => new LoadedRecord<Client>(screen, '/v2/client/get'))
export type levelModel = InstanceType<typeof levelModel>
