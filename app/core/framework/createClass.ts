import { location } from '@/core/navigation/location'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { type PassedBy, type PassesOf, withPasses } from './passes'
import { type MembersOf, withPowers } from './powers'

export type AnyFn = (...args: never[]) => unknown
export type Class<T> = new () => T

/** What every controller can do, and what its host gives it. */
export interface ControllerMembers {
  loadView(view: ViewModule): void
  /** Queues a new render of the screen. */
  __update(): void
  /** The mounted view, for calls such as `scrollToTop`. */
  __getContentRef(): unknown
  /** Whether this very screen is in front: what a late answer asks before it closes or replaces its screen. */
  isOnTop(): boolean
  /** The screen's address. */
  __url?: string
  /** The navigator's name for the screen: two screens may have the same address. */
  __key?: string
  __viewClass?: ViewModule
}

/** `{ recipeModel, commentModel }`: the controller has an instance of each under its name. */
type ModelClasses = Record<string, Class<object>>
type Instances<M extends ModelClasses> = { [Name in keyof M]: InstanceType<M[Name]> }

/** The hooks a controller may define; the host calls them without arguments. */
export interface ControllerHooks {
  initialize?(): void
  onCreate?(): void
  /** The screen is created, or the user comes back to it: the place to load what it shows. */
  onShow?(): void
  render(): object
  renderStatusBar?(): object
  onWillFocus?(): void
  onResume?(): void
  onPause?(): void
  /**
   * Asked before the screen closes, whatever closes it. While it has a promise as its answer the screen stays,
   * and closes then if the answer is true.
   */
  canClose?(): boolean | Promise<boolean>
  onDestroy?(): void
  /** Whether something is written on the screen that the service doesn't have: it waits for who has to log in first. */
  hasUnsent?(): boolean
}

export interface ModelMembers {
  /** Tells the screen that this model's data changed. */
  change(): void
  getQueryArgv(name: string): string | null
  getSegment(index: number): string | null
  /** Whether the model's screen is in front. */
  isOnTop(): boolean
  __controller: Pick<ControllerMembers, '__update' | '__url' | '__key'>
}

/** A view class, or a record that carries it as `content`. */
// biome-ignore lint/suspicious/noExplicitAny: the host draws views of any props; createClass has checked them
export type ViewClass = React.ComponentType<any>
export type ViewModule = ViewClass | { content: ViewClass }

export const CONTROLLER = 'CONTROLLER'
export type ControllerClass<T = object> = Class<T> & { TYPE: typeof CONTROLLER }

/** A member that gets its first value later. */
export const slot = <T>(): T => undefined as T

/**
 * Instances inherit the record's members, they do not copy them. So its arrays and plain objects are frozen: a change would
 * reach all other instances. Create them in `initialize` instead.
 */
function classOf(spec: object, members: object) {
  for (const { value } of Object.values(Object.getOwnPropertyDescriptors(spec))) {
    if (Array.isArray(value) || (value && Object.getPrototypeOf(value) === Object.prototype)) Object.freeze(value)
  }
  function Made() {}
  Made.prototype = Object.assign(spec, members)
  return Made as unknown
}

const controllerMembers = {
  isOnTop(this: ControllerMembers) {
    return rootNavigator.isInFront(this.__key)
  },
  loadView(this: ControllerMembers, view: ViewModule) {
    this.__viewClass = view
  },
}

/** Makes a model that belongs to the controller: it reads that screen's address and redraws that screen. */
export function startModel<T extends object>(Model: Class<T>, controller: ModelMembers['__controller']): T {
  const model = new Model() as T & ModelMembers & { initialize?(): void }
  model.__controller = controller
  model.getQueryArgv = (key) => location.getQueryArgv(key, controller.__url)
  model.getSegment = (index) => location.getSegment(index, controller.__url)
  model.initialize?.()
  return model
}

/** Gives a new controller the models that it names. */
export function startModels(controller: ControllerMembers & { models?: ModelClasses }) {
  for (const [name, Model] of Object.entries(controller.models ?? {})) {
    Object.assign(controller, { [name]: startModel(Model, controller) })
  }
}

const modelMembers = {
  change(this: ModelMembers) {
    this.__controller.__update()
  },
  isOnTop(this: ModelMembers) {
    return rootNavigator.isInFront(this.__controller.__key)
  },
}

export const Controllers = {
  /**
   * `uses` names powers, such as `uses: [staysAwake, asksBeforeLeaving('作品')]`: the controller has their members, and their
   * hooks run before its own of the same name.
   */
  createClass<
    S extends object,
    M extends ModelClasses = {},
    const P extends readonly object[] = [],
    const A extends PassesOf<Instances<M>> = {},
  >(
    spec: S & { models?: M; uses?: P; passes?: A } & ThisType<
        S & MembersOf<P> & Instances<M> & PassedBy<Instances<M>, A> & ControllerMembers
      >,
  ) {
    return Object.assign(classOf(withPowers(withPasses(spec)), controllerMembers) as object, {
      TYPE: CONTROLLER,
    }) as ControllerClass<S & MembersOf<P> & Instances<M> & PassedBy<Instances<M>, A> & ControllerMembers>
  },
}

export const Models = {
  createClass<S extends object>(spec: S & ThisType<S & ModelMembers>) {
    return classOf(spec, modelMembers) as Class<S & ModelMembers>
  },
}
