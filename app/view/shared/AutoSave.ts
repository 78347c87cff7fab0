import { AppState } from 'react-native'
import { pendingPictures } from '@/components/ui/pendingPictures'
import type { ModelMembers } from '@/core/framework/createClass'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { onUserLeave, userState } from '@/core/session/userState'
import { onNetworkReturn } from '@/core/util/onNetworkReturn'
import type { FormDraft } from './FormDraft'

const RETRY_DELAY = 15_000

/** Those whose last save has failed. */
const failed = new Set<AutoSave>()
function retryAll() {
  for (const saver of failed) saver.retry()
}
onNetworkReturn(retryAll)
AppState.addEventListener('change', (state) => {
  if (state === 'background') retryAll()
})
onUserLeave(() => failed.clear())

/**
 * Saves a form after each of its changes:
 *
 *     this.recipe = new LoadedRecord(this, (get) => this.saver.load(() => loadRecipe(get)))
 *     this.draft = new FormDraft<Recipe>(`recipe ${contentId}`, this.recipe, toWritten)
 *     this.saver = new AutoSave(this, this.draft, () => tell('/recipe/mod', this.recipe.get()))
 *
 * One save runs at a time, also when the form's page has closed by then. One that has failed is tried again after a
 * while, when the network is back and when the app goes to the background. `savesEachChange` asks what to do about the
 * rest before the page closes. If the phone ends the app before that, the rest is offered when the form is open again.
 */
export class AutoSave<Fields extends object = object> {
  /** The service does not have the newest state: it has refused it, or not answered yet. */
  private isUnsaved = false
  private waiting?: Promise<boolean>
  /** Gives whether the newest state has been saved. */
  private last = Promise.resolve(true)
  /** The pictures of the form that the service doesn't have yet. */
  readonly pictures: ReturnType<typeof pendingPictures>

  private retryTimer?: ReturnType<typeof setTimeout>

  /**
   * `send` sends the form as it is by then and gives whether the service has taken it. `isRetry`: the user has read by
   * then why it was refused.
   */
  constructor(
    private model: Pick<ModelMembers, 'change' | 'isOnTop' | '__controller'>,
    private draft: Pick<FormDraft<Fields>, 'saves' | 'load' | 'isKept' | 'keep' | 'send' | 'giveUp'>,
    private send: (isRetry: boolean) => Promise<boolean>,
  ) {
    this.pictures = pendingPictures(model.__controller)
    this.pictures.subscribe(() => model.change())
  }

  isOnTop() {
    return this.model.isOnTop()
  }

  /** A closed form sends nothing by itself: the rest is offered on the next screen, and may change there. */
  private isOpen() {
    return rootNavigator.isOpen(this.model.__controller.__key)
  }

  /** Loads the form. What an earlier run of the app has left, and its author goes on with, is saved then. */
  async load(load: () => Promise<Fields | null | undefined>) {
    const form = await this.draft.load(load, this.model.__controller.__key)
    if (form && this.isOpen() && this.draft.isKept()) setTimeout(() => this.save())
    return form
  }

  /** Saves the form as it is now. While a save is on its way the next one waits, and takes all later changes along. */
  save(isRetry = false) {
    this.isUnsaved = true
    this.draft.keep()
    const { owner } = userState.get()
    this.waiting ??= this.draft.saves.run(async () => {
      this.waiting = undefined
      // What the user has given up meanwhile is not sent, and nothing goes out in the next member's name.
      if (!this.isUnsaved) return true
      if (!userState.isHere(owner)) return false
      const isSaved = await this.sendNow(() => this.send(isRetry))
      if (this.isUnsaved && !isSaved && userState.isHere(owner)) this.retryLater()
      return isSaved
    })
    this.last = this.waiting
    this.model.change()
    return this.waiting
  }

  /** Does what has failed once more, unless the user is elsewhere, such as on the login page. */
  retry() {
    if (!failed.has(this) || this.waiting) return
    if (this.isOnTop()) this.save(true)
    else if (this.isOpen()) this.retryLater()
  }

  private retryLater() {
    failed.add(this)
    clearTimeout(this.retryTimer)
    this.retryTimer = setTimeout(() => this.retry(), RETRY_DELAY)
  }

  /** Sends the form in another way, once no save is on its way. */
  run(send: () => Promise<boolean>) {
    return this.draft.saves.run(() => this.sendNow(send))
  }

  private async sendNow(send: () => Promise<boolean>) {
    const isSaved = await this.draft.send(send)
    if (isSaved) {
      this.isUnsaved &&= this.waiting !== undefined
      failed.delete(this)
    }
    this.model.change()
    return isSaved
  }

  /** Names what the service does not have yet; "" when it has everything. */
  getUnsaved() {
    const { size } = this.pictures
    return [...(size ? [`${size}张图片`] : []), ...(this.isUnsaved ? ['最新修改'] : [])].join('和')
  }

  /** Waits for what is on its way and sends again what has failed. Gives whether the service has everything then. */
  async store() {
    const arePicturesStored = await this.pictures.store()
    await this.last
    // What the user has given up meanwhile is not sent again.
    const isSaved = !this.isUnsaved || (this.isOpen() && (await this.save()))
    return isSaved && arePicturesStored
  }

  /** The user goes on without what the service doesn't have. */
  giveUp() {
    this.isUnsaved = false
    failed.delete(this)
    this.draft.giveUp()
    this.pictures.giveUp()
  }
}
