import { errorHandle } from '@/core/errors/errorHandle'
import type { ControllerHooks } from './createClass'

type Hook = (this: object) => unknown
type CanClose = (this: object) => boolean | Promise<boolean>

/** What the controller itself can do by its powers: their members without the hooks. */
export type MembersOf<Powers> = Powers extends readonly [infer First, ...infer Rest]
  ? Omit<First, keyof ControllerHooks> & MembersOf<Rest>
  : {}

const HOOKS = ['initialize', 'onCreate', 'onShow', 'onWillFocus', 'onResume', 'onPause', 'onDestroy'] as const

/** One that fails doesn't keep the next from running, which may have a room to leave or a recording to end. */
const runBoth = (first: Hook, second: Hook): Hook =>
  function () {
    try {
      first.call(this)
    } catch (error) {
      errorHandle(error, 'error')
    }
    return second.call(this)
  }

/** The second is asked when the first has agreed: nobody answers two questions at once. */
const askBoth = (first: CanClose, second: CanClose): CanClose =>
  function () {
    const answer = first.call(this)
    if (typeof answer === 'boolean') return answer && second.call(this)
    return answer.then((isAllowed) => isAllowed && second.call(this))
  }

/**
 * Puts a controller together from the powers that it names in `uses` and its own members. Hooks of the same name add
 * up, the controller's own runs last. Of other members of the same name the controller's own counts.
 */
export function withPowers(spec: { uses?: readonly object[] }): object {
  const parts = [...(spec.uses ?? []), spec]
  const whole = Object.assign({}, ...parts)
  const addUp = <Member extends object>(name: string, addTwo: (first: Member, second: Member) => Member) => {
    const members = parts.flatMap((part) => (part as Record<string, Member>)[name] ?? [])
    if (members.length > 1) whole[name] = members.reduce(addTwo)
  }
  for (const name of HOOKS) addUp(name, runBoth)
  addUp('canClose', askBoth)
  return whole
}
