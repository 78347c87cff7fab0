import { fromJS, is, isKeyed } from 'immutable'
import { AlertView } from '@/core/dialog/AlertView'
import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { prompts } from '@/core/overlay/prompts'
import { drafts } from '@/core/sending/useDraft'
import { type Immutable, toImmutable } from '@/core/util/immutable'

export type FormChange<Fields> = (form: Immutable<Fields>) => Immutable<Fields>

/** As its author reads it: the service gives ids and empty members to what is new, and that answer may have been lost. */
const asRead = (written: unknown) =>
  fromJS(written, (_, members) =>
    isKeyed(members)
      ? members.filter((member, name) => member && !/^key$|Id$/.test(name as string)).toMap()
      : members.toList(),
  )

/** Asks when the screen is in front. Only who says so loses what was written. */
const mayGoOn = (screen?: string) =>
  new Promise<boolean>((answer) =>
    prompts.add(screen, () => (
      <AlertView
        title="温馨提示"
        text="上次的修改还没有保存，要继续吗？"
        buttons={[{ text: '放弃', onPress: () => answer(false) }, { text: '继续' }]}
        onHide={() => answer(true)}
      />
    )),
  )

/** What the author of a form has written and the service doesn't have. The phone keeps it, in case it ends the app. */
export class FormDraft<Fields extends object> {
  /** As the service has it. */
  private saved: Partial<Fields> = {}
  /** Puts what is being typed over the form into it. Once that is confirmed, or given up, it changes nothing any more. */
  private typed: FormChange<Fields> = (form) => form
  private answer?: Promise<boolean>

  /** `toWritten` gives the members that the author writes, as far as they make sense in another run of the app. */
  constructor(
    private name: string,
    private form: Pick<LoadedRecord<Fields>, 'get'>,
    private toWritten: (form: Immutable<Fields>) => Partial<Fields>,
  ) {}

  /** Before the form has come there is nothing to keep or to send. */
  private isLoaded() {
    return !this.form.get().isEmpty()
  }

  /** Gives the members that are not as the service has them, if there are any. */
  private compare(written: Partial<Fields>) {
    const names = Object.keys(written) as (keyof Fields)[]
    const changed = names.filter((name) => !is(asRead(written[name]), asRead(this.saved[name])))
    return changed.length ? Object.fromEntries(changed.map((name) => [name, written[name]])) : undefined
  }

  /** Keeps the form as it is now, with what is being typed. */
  keep(typed = this.typed) {
    this.typed = typed
    if (!this.isLoaded()) return
    const changes = this.compare(this.toWritten(typed(this.form.get())))
    if (changes) drafts.set(this.name, changes)
    else this.giveUp()
  }

  /** Who leaves before the form has come was not asked yet. */
  giveUp() {
    if (this.isLoaded()) drafts.forget(this.name)
  }

  /** Sends the form as it is now. `send` gives whether the service has taken it. */
  async send(send: () => Promise<boolean>) {
    if (!this.isLoaded()) return false
    const sent = this.toWritten(this.form.get())
    if (!(await send())) return false
    this.saved = sent
    // What the author has given up meanwhile stays so.
    if (drafts.get(this.name, null)) this.keep()
    return true
  }

  /** Gives what an earlier run of the app has left unsaved of the form that has been loaded, if its author goes on with it. */
  async resume(loaded: Fields, screen?: string) {
    this.saved = this.toWritten(toImmutable(loaded))
    const left = this.compare(drafts.get(this.name, {}))
    // Who asks again while the question is open waits for the same answer.
    this.answer ??= left && mayGoOn(screen)
    if (left && (await this.answer)) return left as Partial<Fields>
    drafts.forget(this.name)
  }
}
