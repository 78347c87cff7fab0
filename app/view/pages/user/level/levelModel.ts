import { ask } from '@/core/http/ask'
import { recordModel } from '@/core/http/recordModel'
import type { Client } from '../client/clientTypes'

/** The user's own record with the level. */
export const levelModel = recordModel(() => ask<Client>('/v2/client/get'))
export type levelModel = InstanceType<typeof levelModel>
