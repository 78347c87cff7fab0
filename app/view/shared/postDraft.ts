import { useContext, useEffect, useState } from 'react'
import type { FormPicture } from '@/components/ui/MultiImageInput'
import { ControllerContext } from '@/core/framework/Views'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { drafts } from '@/core/sending/useDraft'

interface FormController {
  __url?: string
  __key?: string
}

interface DraftContent {
  fields: Readonly<Record<string, unknown>>
}

/** Removes pictures that aren't uploaded yet: their local files may not exist after a restart of the app. */
const withoutLocalPictures = ({ fields }: DraftContent) => {
  const kept = Object.entries(fields).map(([name, value]) => [
    name,
    Array.isArray(value) ? value.flatMap(toStoredItem) : value,
  ])
  return { fields: Object.fromEntries(kept) }
}
function toStoredItem(item: FormPicture | { text: string }) {
  if ('text' in item) return item
  const { key, url, replacedUrl } = item
  return url || replacedUrl ? { key, url: url || replacedUrl } : []
}

const screenKeysByDraft = new Map<string, string | undefined>()

/** The user's input in a form that isn't posted yet. It's stored on the phone, in case the system kills the app. */
class PostDraft {
  private name: string
  private draft: DraftContent = { fields: {} }
  /**
   * Whether the draft is stored on the phone. If the same form is opened twice, the second one has a separate draft,
   * which is lost when its screen closes.
   */
  private isStored: boolean

  constructor({ __url, __key }: FormController) {
    this.name = `form ${__url}`
    const screen = screenKeysByDraft.get(this.name)
    this.isStored = screen === __key || !rootNavigator.isOpen(screen)
    if (!this.isStored) return
    screenKeysByDraft.set(this.name, __key)
    this.draft = drafts.get(this.name, this.draft)
  }

  get<Value>(field: string, blank: Value) {
    this.draft = { fields: { [field]: blank, ...this.draft.fields } }
    return this.draft.fields[field] as Value
  }
  set(field: string, value: unknown) {
    if (value === this.draft.fields[field]) return
    this.draft = { fields: { ...this.draft.fields, [field]: value } }
    if (this.isStored) drafts.set(this.name, this.draft, withoutLocalPictures)
  }

  /**
   * Deletes the draft when the form is posted or discarded. Later changes aren't stored: the form may still report some
   * while its screen closes.
   */
  delete() {
    if (this.isStored) drafts.discard(this.name)
    this.isStored = false
  }
}

const postDrafts = new WeakMap<object, PostDraft>()

export function getPostDraft(form: object) {
  const postDraft = postDrafts.get(form) ?? new PostDraft(form)
  postDrafts.set(form, postDraft)
  return postDraft
}

/**
 * The state of a field in a form that uses `createConfirmLeavingMixin`. It's stored on the phone: if the system kills
 * the app, the user finds the text again when they open the form. It's deleted when the form is posted or discarded.
 *
 *     const [introduce, setIntroduce] = useDraftField('introduce', '')
 */
export function useDraftField<Value>(field: string, initialValue: Value) {
  const postDraft = getPostDraft(useContext(ControllerContext) as object)
  const [value, setValue] = useState(() => postDraft.get(field, initialValue))
  useEffect(() => postDraft.set(field, value), [postDraft, field, value])
  return [value, setValue] as const
}
