export function message(text: string, callback?: () => void) {
  console.log(text)
  callback?.()
}
