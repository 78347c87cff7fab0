import { Alert } from 'react-native'

/**
 * Shows a dialog that simulates another app, such as WeChat, above everything else. Resolves to the button that the
 * user pressed, or to undefined if they went back.
 */
export const simulatedAppDialog = {
  /** Pass at most three `answers`: Android doesn't show more buttons. */
  open: (app: string, text: string, answers: readonly string[]) =>
    new Promise<string | undefined>((resolve) => {
      const buttons = answers.map((answer) => ({ text: answer, onPress: () => resolve(answer) }))
      if (!buttons.length) buttons.push({ text: '返回', onPress: () => resolve(undefined) })
      Alert.alert(app, text, buttons, { cancelable: true, onDismiss: () => resolve(undefined) })
    }),
}
