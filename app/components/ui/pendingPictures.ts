import { useContext } from 'react'
import { ControllerContext } from '@/core/framework/Views'
import { OverlayBackContext } from '@/core/overlay/useOverlayBackHandler'

type RetryUpload = () => unknown

/** The pictures of a form that aren't on the server: they are still being uploaded, or their upload has failed. */
class PendingPictures {
  /** Key: the function that retries the upload of a picture. Value: whether the picture is being uploaded now. */
  private pictures = new Map<RetryUpload, boolean>()
  /** The pictures that `removeAll` has removed, for `restoreRemoved`. */
  private removed: typeof this.pictures = new Map()
  private listeners = new Set<() => void>()

  get size() {
    return this.pictures.size
  }

  add(resend: RetryUpload, isUploading: boolean) {
    this.pictures.set(resend, isUploading)
    this.notifyListeners()
    return () => {
      this.pictures.delete(resend)
      this.removed.delete(resend)
      this.notifyListeners()
    }
  }

  /** Called when the user decides to submit the form without these pictures. */
  removeAll() {
    this.removed = this.pictures
    this.pictures = new Map()
    this.notifyListeners()
  }

  /** Called on each submit. After a failed one, the form still contains the pictures that were removed for it. */
  restoreRemoved() {
    this.pictures = new Map([...this.removed, ...this.pictures])
    this.removed.clear()
  }

  /** Retries failed uploads and waits until all uploads have ended. Resolves to true if none has failed. */
  async finishUploads() {
    for (const [resend, isUploading] of this.pictures) {
      if (isUploading) continue
      this.pictures.set(resend, true)
      resend()
    }
    // Check again after every change: the user may add or remove pictures in the meantime.
    while ([...this.pictures.values()].includes(true)) await this.waitForChange()
    return this.size === 0
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  private waitForChange() {
    return new Promise<void>((resolve) => {
      const end = this.subscribe(() => {
        end()
        resolve()
      })
    })
  }

  private notifyListeners() {
    for (const listener of this.listeners) listener()
  }
}

const picturesByForm = new WeakMap<object, PendingPictures>()

/**
 * Returns the pictures of a screen that aren't uploaded yet. `form` is the screen's controller. Each `ImageInput` on
 * the screen adds its picture.
 */
export function getPendingPictures(form: object) {
  const pictures = picturesByForm.get(form) ?? new PendingPictures()
  picturesByForm.set(form, pictures)
  return pictures
}

/** Returns the pictures of the surrounding screen or overlay that aren't uploaded yet. */
export function usePendingPictures() {
  const overlay = useContext(OverlayBackContext)
  return getPendingPictures(useContext(ControllerContext) ?? overlay)
}
