import NetInfo from '@react-native-community/netinfo'
import { Platform } from 'react-native'

const { Manufacturer = '', Model = '' } = Platform.constants as { Manufacturer?: string; Model?: string }

/** Details about the phone that are sent along with questions to the support team. */
export const deviceInfo = {
  manufacturer: Manufacturer,
  model: Model,
  /** Android API level, e.g. "34". */
  systemVersion: String(Platform.Version),
  async getIpAddress() {
    const { details } = await NetInfo.fetch()
    return details && 'ipAddress' in details ? (details.ipAddress ?? '') : ''
  },
}
