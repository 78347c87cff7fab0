import { File, Paths } from 'expo-file-system'
import { Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library'
import { uuid } from 'expo-modules-core'
import { Platform } from 'react-native'

/** Android 10. From the next version on every app may add pictures without asking. */
const LAST_VERSION_WITH_PERMISSION = 29
const WRITE_ONLY = true

/** The phone's photo gallery. */
export const gallery = {
  hasPermission: async () =>
    Number(Platform.Version) > LAST_VERSION_WITH_PERMISSION || (await getPermissionsAsync(WRITE_ONLY)).granted,
  requestPermission: async () => (await requestPermissionsAsync(WRITE_ONLY)).granted,
  async save(address: string) {
    const file = new File(Paths.cache, `${uuid.v4()}.jpg`)
    try {
      await File.downloadFileAsync(address, file)
      await Asset.create(file.uri)
    } finally {
      if (file.exists) file.delete()
    }
  },
}
