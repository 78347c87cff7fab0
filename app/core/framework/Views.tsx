import { Component, createContext } from 'react'
import type { AnyFunction, ViewClass } from './createClass'

/** Controller of the screen that a component is on. Class components call its methods with `this.action`. */
export const ControllerContext = createContext<object | null>(null)

type MethodsOf<C> = { [K in keyof C as C[K] extends AnyFunction ? K : never]: C[K] extends AnyFunction ? C[K] : never }
type ViewPropsOf<C> = C extends { render(): infer P } ? P : {}
type ViewState<S> = S extends { getInitialState(): infer T } ? T : {}

export interface BaseView<C, P, S> {
  props: Readonly<P>
  state: Readonly<S>
  setState(state: Partial<S> | ((state: S) => Partial<S>), done?: () => void): void
  forceUpdate(): void
  /** Calls a method of the controller, e.g. `this.action('like', 5)`, and returns its result. */
  action<K extends keyof MethodsOf<C>>(name: K, ...args: Parameters<MethodsOf<C>[K]>): ReturnType<MethodsOf<C>[K]>
  /** Another name for `action`, used for methods that return a promise. */
  asyncAction<K extends keyof MethodsOf<C>>(name: K, ...args: Parameters<MethodsOf<C>[K]>): ReturnType<MethodsOf<C>[K]>
}

/** Type of the `action` prop that a page passes to its child components. `C` is the page's controller. */
export type ActionFunction<C> = BaseView<C, unknown, unknown>['action']

/**
 * Props of a page's function component: the data that its controller renders, and `action`, which calls the controller.
 */
export type PageProps<C> = ViewPropsOf<C> & { action: ActionFunction<C> }

export type ViewOf<C, S> = ViewClass & { new (props: ViewPropsOf<C>): S & BaseView<C, ViewPropsOf<C>, ViewState<S>> }

function action(this: Component, name: string, ...args: unknown[]) {
  const controller = this.context as Record<string, (...args: unknown[]) => unknown>
  return controller[name](...args)
}

export const Views = {
  /**
   * Creates a class component as the view of a controller: `Views.createClass<TheController>()({ render() { … } })`.
   * There are two calls because TypeScript can't infer one type argument while another one is given.
   */
  createClass<C>() {
    return <S extends object>(
      // `render` has no return type here: with one, TypeScript infers `S` from `render` alone, and rejects all other
      // members.
      spec: S & { render: unknown } & ThisType<S & BaseView<C, ViewPropsOf<C>, ViewState<S>>>,
    ): ViewOf<C, S> => {
      class View extends Component {
        static override contextType = ControllerContext
        /** Bound to the view, so that it can be passed to other components as a callback. */
        action = action.bind(this)
        asyncAction = this.action
        constructor(props: object) {
          super(props)
          // Bind the view's own methods, too, so that they can be passed as callbacks.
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
