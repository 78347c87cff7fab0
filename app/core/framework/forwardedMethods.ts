type Method = (...args: unknown[]) => unknown
type PassesOf<Instances> = { readonly [Name in keyof Instances]?: readonly (keyof Instances[Name])[] }

type UnionToIntersection<Union> = (Union extends unknown ? (part: Union) => void : never) extends (
  whole: infer Whole,
) => void
  ? Whole
  : never

/** The model methods listed in a controller's `passes`, as members of the controller. */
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
 * Adds a method to the controller for each model method listed in its `passes`. The method calls the model's method of
 * the same name.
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
