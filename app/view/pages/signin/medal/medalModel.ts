import { ask } from '@/core/http/ask'
import { recordModel } from '@/core/http/recordModel'
import type { Medal } from './medalTypes'

/** The medal that the screen's address names. */
export const medalModel = recordModel((screen) => ask<Medal>('/medal/get', { medalId: screen.getSegment(1) }))
export type medalModel = InstanceType<typeof medalModel>
