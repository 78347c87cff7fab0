import { Alert } from 'react-native'

/** Asks in the name of another app, above everything of ours. Resolves to nothing when the user goes back. */
export const otherApp = {
  /** The phone shows at most three answers. */
  ask: (app: string, text: string, answers: readonly string[]) =>
    new Promise<string | undefined>((resolve) => {
      const buttons = answers.map((answer) => ({ text: answer, onPress: () => resolve(answer) }))
      if (!buttons.length) buttons.push({ text: '返回', onPress: () => resolve(undefined) })
      Alert.alert(app, text, buttons, { cancelable: true, onDismiss: () => resolve(undefined) })
    }),
}
