import { currentUrl } from '@/core/page/currentUrl'
import { location } from '@/core/page/location'

export type AnyFn = (...args: never[]) => unknown
export type Class<T> = new () => T

/** What every controller can do, and what its host gives it. */
export interface ControllerMembers {
  loadView(view: ViewModule): void
  loadModel<T extends object>(model: Class<T>, name: string & keyof this): void
  /** Queues a new render of the screen. */
  __update(): void
  /** The mounted view, for calls such as `scrollToTop`. */
  __getContentRef(): unknown
  /** What a late answer asks before it closes or replaces its screen. */
  isOnTop(): boolean
  /** The screen's address. */
  __url?: string
  __viewClass?: ViewModule
}

/** The hooks a controller may define; the host calls them without arguments. */
export interface ControllerHooks {
  initialize?(): void
  onCreate?(): void
  render(): object
  renderStatusBar?(): object
  onWillFocus?(): void
  onResume?(): void
  onPause?(): void
  onDestroy?(): void
}

export interface ModelMembers {
  /** Tells the screen that this model's data changed. */
  change(): void
  getQueryArgv(name: string): string | null
  getSegment(index: number): string | null
  /** What a late answer asks before it closes or replaces its screen. */
  isOnTop(): boolean
  __controller: Pick<ControllerMembers, '__update' | '__url'>
}

/** A view class, or a record that carries it as `content`. */
// biome-ignore lint/suspicious/noExplicitAny: the host draws views of any props; createClass has checked them
export type ViewClass = React.ComponentType<any>
export type ViewModule = ViewClass | { content: ViewClass }

export const CONTROLLER = 'CONTROLLER'
export type ControllerClass<T = object> = Class<T> & { TYPE: typeof CONTROLLER }

/** A member that is filled later: a model's name in a controller, a field without a first value. */
export const slot = <T>(): T => undefined as T

/** Instances inherit the record's members, they do not copy them. */
function classOf(spec: object, members: object) {
  function Made() {}
  Made.prototype = Object.assign(spec, members)
  return Made as unknown
}

const controllerMembers = {
  isOnTop(this: ControllerMembers) {
    return this.__url === currentUrl.get()
  },
  loadView(this: ControllerMembers, view: ViewModule) {
    this.__viewClass = view
  },
  loadModel(this: ControllerMembers & Record<string, unknown>, Model: Class<object>, name: string) {
    const model = new Model() as ModelMembers & { initialize?(): void }
    model.__controller = this
    model.getQueryArgv = (key) => location.getQueryArgv(key, this.__url)
    model.getSegment = (index) => location.getSegment(index, this.__url)
    ;(this as Record<string, unknown>)[name] = model
    model.initialize?.()
  },
}

const modelMembers = {
  change(this: ModelMembers) {
    this.__controller.__update()
  },
  isOnTop(this: ModelMembers) {
    return this.__controller.__url === currentUrl.get()
  },
}

export const Controllers = {
  createClass<S extends object>(spec: S & ThisType<S & ControllerMembers>) {
    return Object.assign(classOf(spec, controllerMembers) as object, { TYPE: CONTROLLER }) as ControllerClass<
      S & ControllerMembers
    >
  },
}

export const Models = {
  createClass<S extends object>(spec: S & ThisType<S & ModelMembers>) {
    return classOf(spec, modelMembers) as Class<S & ModelMembers>
  },
}
