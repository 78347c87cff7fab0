/** Texts that outlive the run of the app, by key. */
export { default as storage } from '@react-native-async-storage/async-storage'
