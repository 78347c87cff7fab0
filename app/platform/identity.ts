import { uuid } from 'expo-modules-core'
import { Platform } from 'react-native'

/** What requests tell the service about this device. */
export const identity = {
  createId: () => uuid.v4(),
  /** Televisions are shared, so they send no id. */
  hasId: !Platform.isTV,
  toHeaders: (userAgent: string): Record<string, string> => ({ 'user-agent': userAgent }),
}
