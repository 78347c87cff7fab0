import { uuid } from 'expo-modules-core'
import { Platform } from 'react-native'

/** How this device identifies itself in requests to the server. */
export const deviceIdentity = {
  createId: () => uuid.v4(),
  /** Whether requests contain the device's id. TVs don't send one, because several people use them. */
  hasId: !Platform.isTV,
  toHeaders: (userAgent: string): Record<string, string> => ({ 'user-agent': userAgent }),
}
