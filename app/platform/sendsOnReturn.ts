import type { TextInputProps } from 'react-native'

/** The props of a field of several lines whose return key sends the text and keeps the keyboard. */
export const sendsOnReturn = (send: () => void): TextInputProps => ({
  submitBehavior: 'submit',
  onSubmitEditing: send,
})
