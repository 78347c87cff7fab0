// biome-ignore lint/correctness/useReactNativePlatformComponents: the phone is an Android phone
import { ToastAndroid } from 'react-native'

/** The platform's short text near the bottom of the screen, above everything else. */
export const toast = {
  show: (text: string) => ToastAndroid.show(text, ToastAndroid.SHORT),
}
