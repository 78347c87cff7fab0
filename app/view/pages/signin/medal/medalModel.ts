import { recordModel } from '@/core/http/recordModel'
import type { Medal } from './medalTypes'

/** The medal that the screen's address names. */
export const medalModel = recordModel((screen, get) => get<Medal>('/medal/get', { medalId: screen.getSegment(1) }))
export type medalModel = InstanceType<typeof medalModel>
