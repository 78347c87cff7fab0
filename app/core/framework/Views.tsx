import { Component, createContext } from 'react'
import type { AnyFn, ViewClass } from './createClass'

/** The controller of the screen that a view is drawn in. */
export const ControllerContext = createContext<object | null>(null)

type Methods<C> = { [K in keyof C as C[K] extends AnyFn ? K : never]: C[K] extends AnyFn ? C[K] : never }
type PropsOf<C> = C extends { render(): infer P } ? P : {}
type StateOf<S> = S extends { getInitialState(): infer T } ? T : {}

export interface ViewMembers<C, P, S> {
  props: Readonly<P>
  state: Readonly<S>
  setState(state: Partial<S> | ((state: S) => Partial<S>), done?: () => void): void
  forceUpdate(): void
  /** Calls the controller's method of that name and gives back what it returns. */
  action<K extends keyof Methods<C>>(name: K, ...args: Parameters<Methods<C>[K]>): ReturnType<Methods<C>[K]>
  /** `action`, where the view waits for the result. */
  asyncAction<K extends keyof Methods<C>>(name: K, ...args: Parameters<Methods<C>[K]>): ReturnType<Methods<C>[K]>
}

/** `action` of a controller's view, for the components that the view hands it to. */
export type ActionOf<C> = ViewMembers<C, unknown, unknown>['action']

/** What a page gets that is a function: what its controller renders, and the controller's `action`. */
export type PageProps<C> = PropsOf<C> & { action: ActionOf<C> }

export type ViewOf<C, S> = ViewClass & { new (props: PropsOf<C>): S & ViewMembers<C, PropsOf<C>, StateOf<S>> }

function action(this: Component, name: string, ...args: unknown[]) {
  const controller = this.context as Record<string, (...args: unknown[]) => unknown>
  return controller[name](...args)
}

export const Views = {
  /** `Views.createClass<TheController>()({ render() { … } })`: the first call names the types, the second infers them. */
  createClass<C>() {
    return <S extends object>(
      // Naming what `render` returns would make the compiler settle S before it has seen the other members.
      spec: S & { render: unknown } & ThisType<S & ViewMembers<C, PropsOf<C>, StateOf<S>>>,
    ): ViewOf<C, S> => {
      class View extends Component {
        static override contextType = ControllerContext
        /** Bound, since lists hand it to their rows. */
        action = action.bind(this)
        asyncAction = this.action
        constructor(props: object) {
          super(props)
          // Its own methods can be handed on as they are, like `action`.
          for (const [name, member] of Object.entries(spec)) {
            if (typeof member === 'function') Object.assign(this, { [name]: member.bind(this) })
          }
          const { getInitialState } = spec as { getInitialState?(): object }
          this.state = getInitialState?.call(this) ?? {}
        }
      }
      Object.assign(View.prototype, spec)
      return View as unknown as ViewOf<C, S>
    }
  },
}
