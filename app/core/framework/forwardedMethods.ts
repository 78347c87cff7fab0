type Method = (...args: unknown[]) => unknown
type PassesOf<Instances> = { readonly [Name in keyof Instances]?: readonly (keyof Instances[Name])[] }

type UnionToIntersection<Union> = (Union extends unknown ? (part: Union) => void : never) extends (
  whole: infer Whole,
) => void
  ? Whole
  : never

/** Methods that a controller gets from its models: `passes: { likeModel: ['like'] }` adds the method `like`. */
export type ForwardedMethods<Instances, Passes extends PassesOf<Instances>> = UnionToIntersection<
  {
    [Name in keyof Passes & keyof Instances]: Pick<
      Instances[Name],
      NonNullable<Passes[Name]>[number] & keyof Instances[Name]
    >
  }[keyof Passes & keyof Instances]
>
export type { PassesOf }

/**
 * Adds methods to the controller that call its models. For `passes: { likeModel: ['like'] }`, it adds `like`, which
 * calls `this.likeModel.like`.
 */
export function addForwardedMethods<Spec extends { passes?: object }>(spec: Spec) {
  for (const [model, names] of Object.entries(spec.passes ?? {})) {
    for (const name of names as string[]) {
      Object.assign(spec, {
        [name](this: Record<string, Record<string, Method>>, ...args: unknown[]) {
          return this[model][name](...args)
        },
      })
    }
  }
  return spec
}
