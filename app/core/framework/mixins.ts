import { errorHandle } from '@/core/errors/errorHandle'
import type { ControllerHooks } from './createClass'

type Hook = (this: object) => unknown
type CanClose = (this: object) => boolean | Promise<boolean>

/** The members that a controller gets from the mixins in its `uses`, except for lifecycle hooks such as `onShow`. */
export type MixinMembers<Mixins> = Mixins extends readonly [infer First, ...infer Rest]
  ? Omit<First, keyof ControllerHooks> & MixinMembers<Rest>
  : {}

const LIFECYCLE_HOOKS = ['initialize', 'onCreate', 'onShow', 'onWillFocus', 'onResume', 'onPause', 'onDestroy'] as const

/**
 * Returns a hook that runs both hooks. An error in the first one doesn't stop the second one, which may have to end a
 * recording, for example.
 */
const chainHooks = (first: Hook, second: Hook): Hook =>
  function () {
    try {
      first.call(this)
    } catch (error) {
      errorHandle(error, 'error')
    }
    return second.call(this)
  }

/**
 * Returns a `canClose` that asks `first`, and asks `second` only after `first` has allowed closing. So the user never
 * sees two confirmation dialogs at once.
 */
const chainCanClose = (first: CanClose, second: CanClose): CanClose =>
  function () {
    const answer = first.call(this)
    if (typeof answer === 'boolean') return answer && second.call(this)
    return answer.then((isAllowed) => isAllowed && second.call(this))
  }

/**
 * Merges the mixins listed in a controller's `uses` with the controller's own members. If several of them have the same
 * lifecycle hook, all are called, the controller's own last. Any other member of the controller overrides that of a
 * mixin.
 */
export function applyMixins(spec: { uses?: readonly object[] }): object {
  const parts = [...(spec.uses ?? []), spec]
  const merged = Object.assign({}, ...parts)
  const mergeMembers = <Member extends object>(name: string, chainTwo: (first: Member, second: Member) => Member) => {
    const members = parts.flatMap((part) => (part as Record<string, Member>)[name] ?? [])
    if (members.length > 1) merged[name] = members.reduce(chainTwo)
  }
  for (const name of LIFECYCLE_HOOKS) mergeMembers(name, chainHooks)
  mergeMembers('canClose', chainCanClose)
  return merged
}
