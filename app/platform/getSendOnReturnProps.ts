import type { TextInputProps } from 'react-native'

/** Returns props for a multiline text field whose return key sends the text and leaves the keyboard open. */
export const getSendOnReturnProps = (send: () => void): TextInputProps => ({
  submitBehavior: 'submit',
  onSubmitEditing: send,
})
