import { useContext } from 'react'
import { ControllerContext } from '@/core/framework/Views'
import { OverlayBack } from '@/core/overlay/useOverlayBack'

/** Sends the picture of a tile again. */
type Resend = () => unknown

/** The pictures of a form that the service doesn't have: they are on their way there, or have failed. */
class PendingPictures {
  /** What sends each picture again, and whether it is on its way now. */
  private pictures = new Map<Resend, boolean>()
  private listeners = new Set<() => void>()

  get size() {
    return this.pictures.size
  }

  /** Gives what takes the picture out again. */
  add(resend: Resend, isUploading: boolean) {
    this.pictures.set(resend, isUploading)
    this.announce()
    return () => {
      this.pictures.delete(resend)
      this.announce()
    }
  }

  /** The user goes on without them. */
  giveUp() {
    this.pictures.clear()
    this.announce()
  }

  /** Sends again what has failed, and waits until nothing is on its way. Gives whether the service has them all then. */
  async store() {
    for (const [resend, isUploading] of this.pictures) {
      if (isUploading) continue
      this.pictures.set(resend, true)
      resend()
    }
    // The user may choose others meanwhile, or remove some.
    while ([...this.pictures.values()].includes(true)) await this.nextChange()
    return this.size === 0
  }

  /** Calls the listener at each change until what it gives is called. */
  subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  private nextChange() {
    return new Promise<void>((resolve) => {
      const end = this.subscribe(() => {
        end()
        resolve()
      })
    })
  }

  private announce() {
    for (const listener of this.listeners) listener()
  }
}

const forms = new WeakMap<object, PendingPictures>()

/** Those of a screen, which its controller stands for. Each `ImageInput` on it tells of its picture by itself. */
export function pendingPictures(form: object) {
  const pictures = forms.get(form) ?? new PendingPictures()
  forms.set(form, pictures)
  return pictures
}

/** The pending pictures of the form that the component lies in, be it a screen or an overlay. */
export function usePendingPictures() {
  const overlay = useContext(OverlayBack)
  return pendingPictures(useContext(ControllerContext) ?? overlay)
}
