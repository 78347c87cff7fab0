import { File, Paths } from 'expo-file-system'
import { Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library'
import { uuid } from 'expo-modules-core'
import { Platform } from 'react-native'

/** API level of Android 10. Later versions let apps save pictures without a permission. */
const LAST_API_LEVEL_WITH_PERMISSION = 29
const WRITE_ONLY = true

export const gallery = {
  hasPermission: async () =>
    Number(Platform.Version) > LAST_API_LEVEL_WITH_PERMISSION || (await getPermissionsAsync(WRITE_ONLY)).granted,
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
