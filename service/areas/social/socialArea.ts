import type { Area } from '../../area'
import { socialHandlers } from './social'

export const socialArea: Area = {
  handlers: [socialHandlers],
}
