// biome-ignore lint/correctness/useReactNativePlatformComponents: the phone is an Android phone
import { Platform, ToastAndroid } from 'react-native'
import { drawToast } from './drawnToast'

/** Android 10. An older one drops the toasts of an app whose notifications are off. */
const FIRST_RELIABLE_VERSION = 29

/** A short text above everything else. */
export const toast = {
  show(text: string) {
    if (Number(Platform.Version) < FIRST_RELIABLE_VERSION) drawToast(text)
    else ToastAndroid.show(text, ToastAndroid.SHORT)
  },
}
