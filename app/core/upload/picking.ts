import { BusinessError } from '@/core/errors/BusinessError'
import { message } from '@/core/util/message'

/**
 * What a tap does with something that the user picks. It ends where they pick nothing, or what can't be opened, of which
 * they read:
 *
 *     const replace = picking(async () => change(await imagePicker.openImage(1)))
 */
export const picking =
  <Args extends unknown[]>(task: (...args: Args) => Promise<unknown>) =>
  async (...args: Args) => {
    try {
      await task(...args)
    } catch (error) {
      if (!(error instanceof BusinessError)) throw error
      message(error.message)
    }
  }
