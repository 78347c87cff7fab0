import { BusinessError } from '@/core/errors/BusinessError'
import { message } from '@/core/util/message'

/**
 * Wraps a task in which the user picks a file. If the file can't be opened, the task ends with an error message. If the
 * user cancels, it ends without one:
 *
 *     const replace = withPickErrorMessage(async () => change(await imagePicker.openImage(1)))
 */
export const withPickErrorMessage =
  <Args extends unknown[]>(task: (...args: Args) => Promise<unknown>) =>
  async (...args: Args) => {
    try {
      await task(...args)
    } catch (error) {
      if (!(error instanceof BusinessError)) throw error
      message(error.message)
    }
  }
