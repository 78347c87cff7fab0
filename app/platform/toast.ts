// biome-ignore lint/correctness/useReactNativePlatformComponents: the phone is an Android phone
import { Platform, ToastAndroid } from 'react-native'
import { showInAppToast } from './inAppToast'

/** API level of Android 10. Older versions don't show the toasts of an app whose notifications are turned off. */
const MIN_TOAST_API_LEVEL = 29

export const toast = {
  show(text: string) {
    if (Number(Platform.Version) < MIN_TOAST_API_LEVEL) showInAppToast(text)
    else ToastAndroid.show(text, ToastAndroid.SHORT)
  },
}
