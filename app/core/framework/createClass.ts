import { location } from '@/core/navigation/location'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { addForwardedMethods, type ForwardedMethods, type PassesOf } from './forwardedMethods'
import { applyMixins, type MixinMembers } from './mixins'

export type AnyFunction = (...args: never[]) => unknown
export type Constructor<T> = new () => T

/** Members that `Controllers.createClass` and `ViewController` add to every controller. */
export interface BaseController {
  /** Sets the component that renders the page. Call this in `initialize`. */
  loadView(view: ViewOrModule): void
  /** Queues a re-render of the screen. */
  __update(): void
  /** Returns the mounted view component, e.g. to call its method `scrollToTop`. */
  __getContentRef(): unknown
  /**
   * Whether the controller's own screen is the current one. Check this after a request, before closing or replacing the
   * screen: the user may have opened another one.
   */
  isOnTop(): boolean
  /** Address of the screen, e.g. "/recipe/1001". */
  __url?: string
  /** The navigator's unique key for the screen. Two screens can have the same address, but not the same key. */
  __key?: string
  __viewClass?: ViewOrModule
}

/**
 * Model classes of a controller, e.g. `{ recipeModel, commentModel }`. The controller gets an instance of each, under
 * the same name.
 */
type ModelClasses = Record<string, Constructor<object>>
type ModelInstances<M extends ModelClasses> = { [Name in keyof M]: InstanceType<M[Name]> }

/** Hooks that `ViewController` calls, e.g. when the screen opens, comes back into view or closes. */
export interface ControllerHooks {
  initialize?(): void
  onCreate?(): void
  /** Called when the screen is created, and each time the user returns to it. Load the screen's data here. */
  onShow?(): void
  /**
   * Whether to reload the screen each time the user returns to the app, not only after a long absence. For data that
   * the user changes in another app.
   */
  reloadsOnReturn?: boolean
  render(): object
  renderStatusBar?(): object
  onWillFocus?(): void
  onResume?(): void
  onPause?(): void
  /**
   * Called before the navigator closes the screen, e.g. because the user goes back or a link replaces the screen. Not
   * called when the user logs out, another user logs in, or the system closes the app. Return false to keep the screen
   * open, or a promise that resolves to whether the screen may close.
   */
  canClose?(): boolean | Promise<boolean>
  onDestroy?(): void
}

export interface BaseModel {
  /** Re-renders the screen. Call this after changing the model's data. */
  change(): void
  getQueryArgv(name: string): string | null
  getSegment(index: number): string | null
  /** Whether the model's screen is the current one. The user may have left it during a request. */
  isOnTop(): boolean
  __controller: Pick<BaseController, '__update' | '__url' | '__key'>
}

// biome-ignore lint/suspicious/noExplicitAny: ViewController renders views with any props; createClass checks them
export type ViewClass = React.ComponentType<any>
/** What a controller passes to `loadView`: the view component, or a module object with the component as `content`. */
export type ViewOrModule = ViewClass | { content: ViewClass }

export const CONTROLLER_TYPE = 'CONTROLLER'
export type ControllerClass<T = object> = Constructor<T> & { TYPE: typeof CONTROLLER_TYPE }

/** Declares the type of a member without setting a value yet: `list: declareField<Recipe[]>()`. */
export const declareField = <T>(): T => undefined as T

/**
 * Creates a class whose instances inherit the members of both objects through the prototype. So all instances share the
 * arrays and plain objects in `spec`. Create those that belong to a single screen in `initialize` instead.
 */
function createPrototypeClass(spec: object, members: object) {
  function PrototypeClass() {}
  PrototypeClass.prototype = Object.assign(spec, members)
  return PrototypeClass as unknown
}

const controllerMembers = {
  isOnTop(this: BaseController) {
    return rootNavigator.isFocused(this.__key)
  },
  loadView(this: BaseController, view: ViewOrModule) {
    this.__viewClass = view
  },
}

export function createModel<T extends object>(Model: Constructor<T>, controller: BaseModel['__controller']): T {
  const model = new Model() as T & BaseModel & { initialize?(): void }
  model.__controller = controller
  model.getQueryArgv = (key) => location.getQueryArgv(key, controller.__url)
  model.getSegment = (index) => location.getSegment(index, controller.__url)
  model.initialize?.()
  return model
}

/** With `models: { recipeModel }`, sets `controller.recipeModel` to an instance of that class. */
export function addModels(controller: BaseController & { models?: ModelClasses }) {
  for (const [name, Model] of Object.entries(controller.models ?? {})) {
    Object.assign(controller, { [name]: createModel(Model, controller) })
  }
}

const modelMembers = {
  change(this: BaseModel) {
    this.__controller.__update()
  },
  isOnTop(this: BaseModel) {
    return rootNavigator.isFocused(this.__controller.__key)
  },
}

export const Controllers = {
  /**
   * Creates the class of a page's controller.
   * `uses` lists mixins, e.g. `uses: [purchaseUpdatesMixin]`. The controller gets their members, and their hooks run
   * before its own hooks of the same name.
   * `passes` lists model methods, e.g. `passes: { likeModel: ['like'] }`. The controller gets a method of the same name
   * that calls the model's.
   */
  createClass<
    S extends object,
    M extends ModelClasses = {},
    const P extends readonly object[] = [],
    const A extends PassesOf<ModelInstances<M>> = {},
  >(
    spec: S & { models?: M; uses?: P; passes?: A } & ThisType<
        S & MixinMembers<P> & ModelInstances<M> & ForwardedMethods<ModelInstances<M>, A> & BaseController
      >,
  ) {
    return Object.assign(createPrototypeClass(applyMixins(addForwardedMethods(spec)), controllerMembers) as object, {
      TYPE: CONTROLLER_TYPE,
    }) as ControllerClass<
      S & MixinMembers<P> & ModelInstances<M> & ForwardedMethods<ModelInstances<M>, A> & BaseController
    >
  },
}

export const Models = {
  createClass<S extends object>(spec: S & ThisType<S & BaseModel>) {
    return createPrototypeClass(spec, modelMembers) as Constructor<S & BaseModel>
  },
}
