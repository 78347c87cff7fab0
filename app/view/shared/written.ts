import { useContext, useEffect, useState } from 'react'
import type { FormPicture } from '@/components/ui/PictureTiles'
import { ControllerContext } from '@/core/framework/Views'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { drafts } from '@/core/sending/useDraft'
import { userState } from '@/core/session/userState'
import { uniqueNum } from '@/core/util/uniqueNum'

/** The controller of a form's screen. */
interface Form {
  __url?: string
  __key?: string
}

interface Draft {
  /** Names what the form posts, for `sendOnce`: it is the same thing for the run of the app that finds it again. */
  id: string
  fields: Readonly<Record<string, unknown>>
}

/** Another run of the app has only the pictures that the service has stored. */
const toKept = ({ id, fields }: Draft) => {
  const kept = Object.entries(fields).map(([name, value]) => [
    name,
    Array.isArray(value) ? value.flatMap(toStored) : value,
  ])
  return { id, fields: Object.fromEntries(kept) }
}
function toStored(part: FormPicture | { text: string }) {
  if ('text' in part) return part
  const { key, url, former } = part
  return url || former ? { key, url: url || former } : []
}

/** By the names of the drafts, the screens that show them. */
const screens = new Map<string, string | undefined>()

/** What its author has written on a form that isn't posted yet. */
class Written {
  private name: string
  private owner = 0
  private draft: Draft = { id: uniqueNum(), fields: {} }
  /** Where the same form is open twice, the second one is another text, and goes with its screen. */
  private isKept: boolean
  /** It was begun in an earlier run of the app. */
  isLeft = false

  constructor({ __url, __key }: Form) {
    this.name = `form ${__url}`
    const screen = screens.get(this.name)
    this.isKept = screen === __key || !rootNavigator.isOpen(screen)
    if (!this.isKept) return
    screens.set(this.name, __key)
    this.owner = userState.get().owner
    const left = drafts.get<Draft | null>(this.name, null)
    if (!left) return
    this.isLeft = true
    this.draft = left
  }

  get id() {
    return this.draft.id
  }

  get<Value>(field: string, blank: Value) {
    this.draft = { ...this.draft, fields: { [field]: blank, ...this.draft.fields } }
    return this.draft.fields[field] as Value
  }
  set(field: string, value: unknown) {
    if (value === this.draft.fields[field]) return
    this.draft = { ...this.draft, fields: { ...this.draft.fields, [field]: value } }
    this.owner ||= userState.get().owner
    // Who goes on without a login still writes the member's draft. After a logout nothing is left to the next one.
    const isTheirs = userState.isHere(this.owner) || drafts.get(this.name, null) !== null
    if (this.isKept && isTheirs) drafts.set(this.name, this.draft, toKept)
  }

  /** It is posted or given up. What changes until its screen has closed isn't kept. */
  end() {
    if (this.isKept) drafts.forget(this.name)
    this.isKept = false
  }
}

const forms = new WeakMap<object, Written>()

export function writtenOn(form: object) {
  const written = forms.get(form) ?? new Written(form)
  forms.set(form, written)
  return written
}

/**
 * The state of a field in a form that uses `asksBeforeLeaving`. The phone keeps it, in case it ends the app: the author
 * finds it when the form is open again, until it is posted or given up.
 *
 *     const [introduce, setIntroduce] = useWritten('introduce', '')
 */
export function useWritten<Value>(field: string, blank: Value) {
  const written = writtenOn(useContext(ControllerContext) as object)
  const [value, setValue] = useState(() => written.get(field, blank))
  useEffect(() => written.set(field, value), [written, field, value])
  return [value, setValue] as const
}
