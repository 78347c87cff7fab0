import { AppState } from 'react-native'
import { getPendingPictures } from '@/components/ui/pendingPictures'
import type { BaseModel } from '@/core/framework/createClass'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { userState } from '@/core/session/userState'
import { onNewConnection } from '@/core/util/onNewConnection'
import type { FormDraft } from './FormDraft'

const RETRY_DELAY_MS = 15_000

const failedSavers = new Set<AutoSave>()
function retryFailedSaves() {
  for (const saver of failedSavers) saver.retry()
}
onNewConnection(retryFailedSaves)
AppState.addEventListener('change', (state) => {
  if (state === 'background') retryFailedSaves()
})

/**
 * Saves a form after each change:
 *
 *     this.recipe = new LoadedRecord(this, (get) => this.saver.load(() => loadRecipe(get)))
 *     this.draft = new FormDraft<Recipe>(`recipe ${contentId}`, this.recipe, toEditableFields)
 *     this.saver = new AutoSave(this, this.draft, () => sendToServer('/recipe/mod', this.recipe.get()))
 *
 * Only one save runs at a time, even if the form has been closed meanwhile. A failed save is retried after a while,
 * when the network is back, and when the app goes to the background. Before the page closes, `autoSaveMixin` asks the
 * user what to do with unsaved changes. If the system kills the app while there are unsaved changes, the user can
 * restore them when they open the form again.
 */
export class AutoSave<Fields extends object = object> {
  /** True while the form has changes that the server hasn't confirmed as saved. */
  private isUnsaved = false
  private queuedSave?: Promise<boolean>
  /** The latest save, which may still be running. Resolves to true if it has succeeded. */
  private latestSave = Promise.resolve(true)
  /** The pictures of the form that are still being uploaded, or whose upload has failed. */
  readonly pendingPictures: ReturnType<typeof getPendingPictures>

  private retryTimer?: ReturnType<typeof setTimeout>

  /**
   * `send` sends the current state of the form, and resolves to true if the server has saved it. `isRetry` is true when
   * a failed save is repeated automatically: the user has already seen the error message.
   */
  constructor(
    private model: Pick<BaseModel, 'change' | 'isOnTop' | '__controller'>,
    private draft: Pick<FormDraft<Fields>, 'saves' | 'load' | 'isKept' | 'keep' | 'send' | 'giveUp'>,
    private send: (isRetry: boolean) => Promise<boolean>,
  ) {
    this.pendingPictures = getPendingPictures(model.__controller)
    this.pendingPictures.subscribe(() => model.change())
  }

  isOnTop() {
    return this.model.isOnTop()
  }

  private isOpen() {
    return rootNavigator.isOpen(this.model.__controller.__key)
  }

  /**
   * Loads the form. If an earlier run of the app has left unsaved changes, asks the user whether to restore them.
   * Restored changes are saved right away.
   */
  async load(load: () => Promise<Fields | null | undefined>) {
    const form = await this.draft.load(load, this.model.__controller.__key)
    if (form && this.isOpen() && this.draft.isKept()) setTimeout(() => this.save())
    return form
  }

  /**
   * Saves the form. If another save is in flight, waits for its end. All calls in the meantime share a single request,
   * which sends the latest state of the form.
   */
  save(isRetry = false) {
    this.isUnsaved = true
    this.draft.keep()
    const { owner } = userState.get()
    this.queuedSave ??= this.draft.saves.run(async () => {
      this.queuedSave = undefined
      // Don't send changes that the user has discarded meanwhile. If the user has logged out, don't send them from the
      // account of the next user.
      if (!this.isUnsaved) return true
      if (!userState.isSameUser(owner)) return false
      const isSaved = await this.sendNow(() => this.send(isRetry))
      if (this.isUnsaved && !isSaved) this.retryLater()
      return isSaved
    })
    this.latestSave = this.queuedSave
    this.model.change()
    return this.queuedSave
  }

  /**
   * Retries a failed save. While another screen covers the form, such as the login page, only schedules the next retry.
   * After the form has closed, does nothing: the user can restore the changes when they open the form again.
   */
  retry() {
    if (!failedSavers.has(this) || this.queuedSave) return
    if (this.isOnTop()) this.save(true)
    else if (this.isOpen()) this.retryLater()
  }

  private retryLater() {
    failedSavers.add(this)
    clearTimeout(this.retryTimer)
    this.retryTimer = setTimeout(() => this.retry(), RETRY_DELAY_MS)
  }

  /** `send` is another request about the form, e.g. one that publishes or deletes a recipe. */
  runAfterSaves(send: () => Promise<boolean>) {
    return this.draft.saves.run(() => this.sendNow(send))
  }

  private async sendNow(send: () => Promise<boolean>) {
    const isSaved = await this.draft.send(send)
    if (isSaved) {
      this.isUnsaved &&= this.queuedSave !== undefined
      failedSavers.delete(this)
    }
    this.model.change()
    return isSaved
  }

  /**
   * Returns a text about what isn't saved yet, e.g. "2张图片和最新修改" (2 pictures and the latest changes), or "" if
   * everything is saved.
   */
  describeUnsaved() {
    const { size } = this.pendingPictures
    return [...(size ? [`${size}张图片`] : []), ...(this.isUnsaved ? ['最新修改'] : [])].join('和')
  }

  /** Waits for pending uploads and saves, and retries failed ones. Resolves to true if everything has been saved. */
  async saveAll() {
    const arePicturesStored = await this.pendingPictures.finishUploads()
    await this.latestSave
    // Don't retry changes that the user has discarded meanwhile.
    const isSaved = !this.isUnsaved || (this.isOpen() && (await this.save()))
    return isSaved && arePicturesStored
  }

  discardUnsaved() {
    this.isUnsaved = false
    failedSavers.delete(this)
    this.draft.giveUp()
    this.pendingPictures.removeAll()
  }
}
