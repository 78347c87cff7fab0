import { LoadedRecord } from '@/core/list/LoadedRecord'
import { recordModel } from '@/core/list/recordModel'
import type { Client } from '../client/clientTypes'

/** The user's own record with the level. */
export const levelModel = recordModel((screen) => new LoadedRecord<Client>(screen, '/v2/client/get'))
export type levelModel = InstanceType<typeof levelModel>
