// biome-ignore lint/correctness/useReactNativePlatformComponents: the phone is an Android phone
import { Platform, ToastAndroid } from 'react-native'
import { showInAppToast } from './inAppToast'

/** API level of Android 10. Older versions don't show the toasts of an app whose notifications are turned off. */
const FIRST_RELIABLE_VERSION = 29

/** Shows a short message above everything else for a few seconds. */
export const toast = {
  show(text: string) {
    if (Number(Platform.Version) < FIRST_RELIABLE_VERSION) showInAppToast(text)
    else ToastAndroid.show(text, ToastAndroid.SHORT)
  },
}
