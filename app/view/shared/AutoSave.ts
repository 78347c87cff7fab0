import { getPendingPictures } from '@/components/ui/pendingPictures'
import type { BaseModel } from '@/core/framework/createClass'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { drafts } from '@/core/sending/useDraft'
import { userState } from '@/core/session/userState'
import { TaskQueue } from '@/core/util/TaskQueue'
import { createDraftQuestion } from './createDraftQuestion'

const RETRY_DELAY_MS = 15_000

/** Save queues by form name. They are global because a save may still be running when its screen has closed. */
const saveQueues: Record<string, TaskQueue> = {}

interface AutoSaveOptions {
  /** Name of the draft that holds the unsaved changes, e.g. "recipe 5". */
  name: string
  /** Returns the fields that the user can edit, with their current values. */
  getFields(): object
  /**
   * Sends the current state of the form. Resolves to true if the server has saved it. `isRetry` is true when a failed
   * save is repeated automatically: the user has already seen the error message.
   */
  send(isRetry: boolean): Promise<boolean>
}

/**
 * Saves a form after each change:
 *
 *     this.recipe = new LoadedRecord(this, (get) => this.saver.load(() => loadRecipe(get)))
 *     this.saver = new AutoSave(this, {
 *       name: `recipe ${contentId}`,
 *       getFields: () => toEditableFields(this.recipe.get()),
 *       send: () => sendToServer('/recipe/mod', this.recipe.get()),
 *     })
 *
 * Only one save runs at a time. Until the server has confirmed it, the changes are also a draft on the phone. A failed
 * save is retried every 15 seconds. If the form closes before it's saved, or the system kills the app, the user can
 * restore the changes when they open the form again.
 */
export class AutoSave {
  /** True while the form has changes that the server hasn't confirmed as saved. */
  private isUnsaved = false
  /** The save that waits for the end of the running one. */
  private queuedSave?: Promise<boolean>
  private retryTimer?: ReturnType<typeof setTimeout>
  /** The function passed to the latest call of `load`. */
  private latestLoad?: () => Promise<unknown>
  private askAboutDraft: () => Promise<void>
  private saves: TaskQueue
  /** The pictures of the form that are still being uploaded, or whose upload has failed. */
  readonly pendingPictures: ReturnType<typeof getPendingPictures>

  constructor(
    private model: Pick<BaseModel, 'change' | 'isOnTop' | '__controller'>,
    private options: AutoSaveOptions,
  ) {
    saveQueues[options.name] ??= new TaskQueue()
    this.saves = saveQueues[options.name]
    this.askAboutDraft = createDraftQuestion(options.name, model.__controller.__key)
    this.pendingPictures = getPendingPictures(model.__controller)
    this.pendingPictures.subscribe(() => model.change())
  }

  isOnTop() {
    return this.model.isOnTop()
  }

  private isOpen() {
    return rootNavigator.isOpen(this.model.__controller.__key)
  }

  /** Loads the form. If there are unsaved changes from last time, and the user restores them, adds and saves them. */
  async load<Fields extends object>(load: () => Promise<Fields | null | undefined>) {
    this.latestLoad = load
    // Wait for the saves of an earlier screen with the same form: the loaded form would lack them.
    await this.saves.run(() => {})
    await this.askAboutDraft()
    const form = await load()
    const changes = drafts.get<Partial<Fields> | null>(this.options.name, null)
    if (!form || !changes) return form
    // Only the latest load fills the form: after an earlier one, it may still be empty.
    if (this.isOpen() && load === this.latestLoad) setTimeout(() => this.save())
    return { ...form, ...changes }
  }

  /**
   * Saves the form. If another save is running, waits for its end. All calls in the meantime share a single request,
   * which sends the latest state of the form.
   */
  save(isRetry = false) {
    const { name, getFields, send } = this.options
    const { owner } = userState.get()
    this.isUnsaved = true
    drafts.set(name, getFields())
    this.queuedSave ??= this.saves.run(async () => {
      this.queuedSave = undefined
      // Don't send changes that the user has discarded meanwhile, or that belong to the previous user.
      if (!this.isUnsaved) return true
      return userState.isSameUser(owner) && this.sendNow(() => send(isRetry))
    })
    this.model.change()
    return this.queuedSave
  }

  /** `send` is another request that contains the whole form or deletes it, e.g. one that publishes a recipe. */
  runAfterSaves(send: () => Promise<boolean>) {
    return this.saves.run(() => this.sendNow(send))
  }

  private async sendNow(send: () => Promise<boolean>) {
    const isSaved = await send()
    // If another save is queued, the user has changed the form since.
    if (this.isUnsaved && !this.queuedSave) {
      if (isSaved) this.discardDraft()
      else this.retryLater()
    }
    this.model.change()
    return isSaved
  }

  /** While another screen covers the form, such as the login page, waits. Gives up when the form has closed. */
  private retryLater() {
    clearTimeout(this.retryTimer)
    this.retryTimer = setTimeout(() => {
      if (this.isOnTop()) this.save(true)
      else if (this.isOpen()) this.retryLater()
    }, RETRY_DELAY_MS)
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
    await this.saves.run(() => {})
    // If the form has closed meanwhile, don't send it again: it may be open on a new screen, with newer changes.
    const isSaved = !this.isUnsaved || (this.isOpen() && (await this.save()))
    return isSaved && arePicturesStored
  }

  discardUnsaved() {
    this.discardDraft()
    this.pendingPictures.removeAll()
  }

  private discardDraft() {
    this.isUnsaved = false
    clearTimeout(this.retryTimer)
    drafts.discard(this.options.name)
  }
}
