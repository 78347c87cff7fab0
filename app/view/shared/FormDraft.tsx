import { AlertView } from '@/core/dialog/AlertView'
import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { promptQueue } from '@/core/overlay/promptQueue'
import { drafts } from '@/core/sending/useDraft'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { TaskQueue } from '@/core/util/TaskQueue'

export type FormUpdater<Fields> = (form: Immutable<Fields>) => Immutable<Fields>

/**
 * Returns whether two parts of a form have the same content. Ignores keys, ids and empty fields: the server adds them
 * to new items, and the app may not have them yet. Called for all fields with every typed letter, so it has to be fast.
 */
function isSameContent(one: unknown, other: unknown): boolean {
  if (!isObject(one) || !isObject(other)) return one === other
  if (Array.isArray(one) && one.length !== other.length) return false
  const names = Object.keys({ ...one, ...other }).filter((name) => !/^key$|Id$/.test(name))
  return names.every((name) => isSameContent(one[name] || '', other[name] || ''))
}
const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

const pick = <Fields extends object>(fields: Partial<Fields>, names: (keyof Fields)[]) =>
  Object.fromEntries(names.map((name) => [name, fields[name]])) as Partial<Fields>

/** A draft as it's stored on the phone. Contains only the fields that the server may not have saved yet. */
type StoredDraft<Fields> = Partial<Fields> & {
  /**
   * The values of these fields on the server when the draft was stored. There are several versions if a response was
   * lost: see `serverVersions`. If the server has other values now, the form was changed on another device since.
   * Missing in drafts from older versions of the app.
   */
  former?: readonly Partial<Fields>[]
}

/**
 * Asks the user whether to restore the unsaved changes of an earlier run of the app. If `isOutdated`, warns that this
 * overwrites newer changes from another device. Waits until the screen is focused. Resolves to the user's answer, or to
 * undefined if the screen closes without one.
 */
const askToRestoreDraft = (isOutdated: boolean, screen?: string) =>
  new Promise<boolean | undefined>((answer) => {
    const text = isOutdated
      ? '上次的修改还没有保存，但这里后来在别处改过。继续会覆盖那些内容，要继续吗？'
      : '上次的修改还没有保存，要继续吗？'
    const buttons = [
      { text: '放弃', onPress: () => answer(false) },
      { text: '继续', onPress: () => answer(true) },
    ]
    const renderAlert = () => (
      <AlertView title="温馨提示" text={text} buttons={buttons} onHide={() => answer(undefined)} />
    )
    // Disable the back button: the form can't open until the user has decided about the draft.
    promptQueue.add(screen, renderAlert, { cantBackpress: true })
  })

/** Save queues by form name. They are global because a save may still be running when its screen has closed. */
const saveQueues: Record<string, TaskQueue> = {}

/**
 * The changes in a form that the server may not have yet. They're stored on the phone, in case the system kills the
 * app.
 */
export class FormDraft<Fields extends object> {
  /** The versions of the form that the server may have: one after a successful save, several after a lost response. */
  private serverVersions: readonly Partial<Fields>[] = []
  /**
   * Returns the form with the text that the user is still typing, e.g. in a sheet for a recipe step. Such text isn't
   * part of the form yet, but is stored on the phone together with it.
   */
  private addTypedText: FormUpdater<Fields> = (form) => form
  private pendingAnswer?: Promise<boolean | undefined>
  /** Runs only one save of the form at a time, even if the form is opened on several screens. */
  readonly saves: TaskQueue

  /**
   * `toEditableFields` returns the fields that the user can edit, without values that are useless after a restart of
   * the app, such as the local path of a picture.
   */
  constructor(
    private name: string,
    private form: Pick<LoadedRecord<Fields>, 'get'>,
    private toEditableFields: (form: Immutable<Fields>) => Partial<Fields>,
  ) {
    saveQueues[name] ??= new TaskQueue()
    this.saves = saveQueues[name]
  }

  private isLoaded() {
    return !this.form.get().isEmpty()
  }

  /** Returns the names of the fields whose value in `values` may not be saved on the server yet. */
  private findUnsaved(values: Partial<Fields>) {
    const names = Object.keys(values) as (keyof Fields)[]
    return names.filter((name) =>
      this.serverVersions.some((fields) => name in fields && !isSameContent(values[name], fields[name])),
    )
  }

  /** Stores the unsaved fields on the phone, including text that the user is still typing. */
  keep(typed = this.addTypedText) {
    if (!this.isLoaded()) return
    const form = this.form.get()
    const written = typed(form)
    // Forget a text that the form already has: it would hide a newer one from another device.
    this.addTypedText = written === form ? (latest) => latest : typed
    const values = this.toEditableFields(written)
    const names = this.findUnsaved(values)
    const former = this.serverVersions.map((fields) => pick(fields, names))
    if (names.length) drafts.set<StoredDraft<Fields>>(this.name, { ...pick(values, names), former })
    else this.giveUp()
  }

  /**
   * Deletes the stored changes. If the form isn't loaded yet, they stay: the user hasn't been asked yet whether to
   * restore them.
   */
  giveUp() {
    if (this.isLoaded()) drafts.discard(this.name)
  }

  /** Whether there are changes that the server may not have, and that the user hasn't discarded. */
  isKept() {
    return drafts.get(this.name, null) !== null
  }

  /**
   * Calls `send`, which sends the form to the server. The unsaved changes stay on the phone until it resolves to true.
   */
  async send(send: () => Promise<boolean>) {
    if (!this.isLoaded()) return false
    const sent = this.toEditableFields(this.form.get())
    // Until the response arrives, the server may have the version that it last confirmed, the first changes sent since,
    // or this version.
    const [confirmed, first] = this.serverVersions
    this.serverVersions = [confirmed, { ...pick(sent, this.findUnsaved(sent)), ...first }, sent]
    if (this.isKept()) this.keep()
    if (!(await send())) return false
    this.serverVersions = [sent]
    if (this.isKept()) this.keep()
    return true
  }

  /**
   * Loads the form. If an earlier run of the app has left unsaved changes, asks the user whether to restore them, and
   * if so, adds them to the form. Resolves to undefined if the screen closes without an answer.
   */
  async load(load: () => Promise<Fields | null | undefined>, screen?: string): Promise<Fields | null | undefined> {
    // Wait for saves of an earlier screen with the same form: when they finish, they would overwrite the draft on the
    // phone.
    await this.saves.run(() => {})
    const loaded = await load()
    const storedChanges = loaded && this.findStoredChanges(loaded)
    if (!storedChanges) return loaded
    // If the form is loaded again while the question is open, wait for the same answer.
    this.pendingAnswer ??= askToRestoreDraft(storedChanges.isOutdated, screen)
    const shouldRestore = await this.pendingAnswer
    this.pendingAnswer = undefined
    if (shouldRestore === undefined) return
    if (!shouldRestore) drafts.discard(this.name)
    const latest = await load()
    const latestChanges = latest && this.findStoredChanges(latest)
    // The form was changed on another device while the question was open. Ask again, this time with a warning that
    // restoring the draft overwrites those changes.
    if (latestChanges?.isOutdated && !storedChanges.isOutdated) return this.load(load, screen)
    return latest && { ...latest, ...latestChanges?.written }
  }

  /**
   * Loads the form again, in case the user has changed it on another device. Resolves to the fields that are different
   * there, without those that the user has changed here, too.
   */
  async loadChangesFromElsewhere(load: () => Promise<Fields | null | undefined>): Promise<Partial<Fields>> {
    const latest = await load()
    if (!latest || !this.isLoaded()) return {}
    const current = this.toEditableFields(toImmutable(latest))
    const values = this.toEditableFields(this.addTypedText(this.form.get()))
    const unsaved = this.findUnsaved(values)
    this.serverVersions = [current]
    const names = (Object.keys(current) as (keyof Fields)[]).filter(
      (name) => !unsaved.includes(name) && !isSameContent(current[name], values[name]),
    )
    return pick(latest, names)
  }

  /**
   * Returns the stored changes that the loaded form doesn't contain, or undefined if there are none. `isOutdated` is
   * true if the same fields were changed on another device since.
   */
  private findStoredChanges(loaded: Fields) {
    const current = this.toEditableFields(toImmutable(loaded))
    this.serverVersions = [current]
    const { former, ...kept } = drafts.get(this.name, {} as StoredDraft<Fields>)
    const written = kept as Partial<Fields>
    const names = this.findUnsaved(written)
    if (!names.length) return drafts.discard(this.name)
    const isOutdated = names.some((name) => former?.every((fields) => !isSameContent(fields[name], current[name])))
    return { written: pick(written, names), isOutdated }
  }
}
