import NetInfo from '@react-native-community/netinfo'
import { Platform } from 'react-native'

const { Manufacturer = '', Model = '' } = Platform.constants as { Manufacturer?: string; Model?: string }

/** What support needs to know of a phone. */
export const deviceInfo = {
  manufacturer: Manufacturer,
  model: Model,
  /** The number of the system's API. */
  systemVersion: String(Platform.Version),
  /** "" where nobody can tell. */
  async getIpAddress() {
    const { details } = await NetInfo.fetch()
    return details && 'ipAddress' in details ? (details.ipAddress ?? '') : ''
  },
}
