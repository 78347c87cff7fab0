/** Stores strings by key on the device. They are still there at the next start of the app. */
export { default as storage } from '@react-native-async-storage/async-storage'
