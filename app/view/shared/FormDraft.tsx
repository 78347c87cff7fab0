import { fromJS, is, isKeyed } from 'immutable'
import { AlertView } from '@/core/dialog/AlertView'
import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { prompts } from '@/core/overlay/prompts'
import { drafts } from '@/core/sending/useDraft'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { TaskQueue } from '@/core/util/TaskQueue'

export type FormChange<Fields> = (form: Immutable<Fields>) => Immutable<Fields>

/** As its author reads it: the service gives ids and empty members to what is new, and that answer may have been lost. */
const asRead = (written: unknown) =>
  fromJS(written, (_, members) =>
    isKeyed(members)
      ? members.filter((member, name) => member && !/^key$|Id$/.test(name as string)).toMap()
      : members.toList(),
  )

const isSame = (one: unknown, other: unknown) => is(asRead(one), asRead(other))

const pick = <Fields extends object>(fields: Partial<Fields>, names: (keyof Fields)[]) =>
  Object.fromEntries(names.map((name) => [name, fields[name]])) as Partial<Fields>

/** What the phone keeps of a form: the members that the service may not have as they were written. */
type Left<Fields> = Partial<Fields> & {
  /** How the service may have them. An earlier version of the app has kept nothing of this. */
  former?: readonly Partial<Fields>[]
}

/** Asks when the screen is in front. Gives nothing when that has closed without an answer. */
const mayGoOn = (isOutdated: boolean, screen?: string) =>
  new Promise<boolean | undefined>((answer) => {
    const text = isOutdated
      ? '上次的修改还没有保存，但这里后来在别处改过。继续会覆盖那些内容，要继续吗？'
      : '上次的修改还没有保存，要继续吗？'
    const buttons = [
      { text: '放弃', onPress: () => answer(false) },
      { text: '继续', onPress: () => answer(true) },
    ]
    const draw = () => <AlertView title="温馨提示" text={text} buttons={buttons} onHide={() => answer(undefined)} />
    // Either answer may lose something, here or elsewhere: the back button gives none.
    prompts.add(screen, draw, { cantBackpress: true })
  })

/** By the names of the forms. A save may outlive its screen. */
const queues: Record<string, TaskQueue> = {}

/** What the author of a form has written and the service may not have. The phone keeps it, in case it ends the app. */
export class FormDraft<Fields extends object> {
  /**
   * How the service may have the form: as it has confirmed it, and as it was sent since then, first and last. An answer
   * that was lost may have been a yes. Of the first ones only what differed is here.
   */
  private former: readonly Partial<Fields>[] = []
  /** Puts what is being typed over the form into it. Once that is confirmed, or given up, it changes nothing any more. */
  private typed: FormChange<Fields> = (form) => form
  private answer?: Promise<boolean | undefined>
  /** Runs one save of the form at a time, whichever screen it comes from. */
  readonly saves: TaskQueue

  /** `toWritten` gives the members that the author writes, as far as they make sense in another run of the app. */
  constructor(
    private name: string,
    private form: Pick<LoadedRecord<Fields>, 'get'>,
    private toWritten: (form: Immutable<Fields>) => Partial<Fields>,
  ) {
    queues[name] ??= new TaskQueue()
    this.saves = queues[name]
  }

  /** Before the form has come there is nothing to keep or to send. */
  private isLoaded() {
    return !this.form.get().isEmpty()
  }

  /** Gives the members that the service may not have like this. */
  private findUnsaved(written: Partial<Fields>) {
    const names = Object.keys(written) as (keyof Fields)[]
    return names.filter((name) => this.former.some((fields) => name in fields && !isSame(written[name], fields[name])))
  }

  /** Keeps the form as it is now, with what is being typed. */
  keep(typed = this.typed) {
    this.typed = typed
    if (!this.isLoaded()) return
    const written = this.toWritten(typed(this.form.get()))
    const names = this.findUnsaved(written)
    const former = this.former.map((fields) => pick(fields, names))
    if (names.length) drafts.set<Left<Fields>>(this.name, { ...pick(written, names), former })
    else this.giveUp()
  }

  /** Who leaves before the form has come was not asked yet. */
  giveUp() {
    if (this.isLoaded()) drafts.forget(this.name)
  }

  /** Whether the service may not have all of it. What has been given up doesn't count. */
  isKept() {
    return drafts.get(this.name, null) !== null
  }

  /** Sends the form as it is now. `send` gives whether the service has taken it. */
  async send(send: () => Promise<boolean>) {
    if (!this.isLoaded()) return false
    const sent = this.toWritten(this.form.get())
    const [confirmed, first] = this.former
    this.former = [confirmed, { ...pick(sent, this.findUnsaved(sent)), ...first }, sent]
    if (this.isKept()) this.keep()
    if (!(await send())) return false
    this.former = [sent]
    if (this.isKept()) this.keep()
    return true
  }

  /**
   * Loads the form, and puts into it what its author has left in an earlier run of the app and wants to go on with:
   * `isKept` tells of that. Gives nothing when the screen has closed before they have said so.
   */
  async load(load: () => Promise<Fields | null | undefined>, screen?: string): Promise<Fields | null | undefined> {
    // What a former screen has left on its way would come back over what is written here.
    await this.saves.run(() => {})
    const loaded = await load()
    const left = loaded && this.findLeft(loaded)
    if (!left) return loaded
    // Who asks again while the question is open waits for the same answer.
    this.answer ??= mayGoOn(left.isOutdated, screen)
    const goesOn = await this.answer
    this.answer = undefined
    if (goesOn === undefined) return
    if (!goesOn) drafts.forget(this.name)
    const latest = await load()
    const rest = latest && this.findLeft(latest)
    // It has been changed elsewhere while the question was open, which didn't tell of that.
    if (rest?.isOutdated && !left.isOutdated) return this.load(load, screen)
    return latest && { ...latest, ...rest?.written }
  }

  /** Gives what was left of the form that has been loaded, if the service doesn't have it by now. */
  private findLeft(loaded: Fields) {
    const current = this.toWritten(toImmutable(loaded))
    this.former = [current]
    const { former, ...kept } = drafts.get(this.name, {} as Left<Fields>)
    const written = kept as Partial<Fields>
    const names = this.findUnsaved(written)
    if (!names.length) return drafts.forget(this.name)
    const isOutdated = names.some((name) => former?.every((fields) => !isSame(fields[name], current[name])))
    return { written: pick(written, names), isOutdated }
  }
}
