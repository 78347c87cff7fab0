type Method = (...args: unknown[]) => unknown
type Named<Instances> = { readonly [Name in keyof Instances]?: readonly (keyof Instances[Name])[] }

type Intersection<Union> = (Union extends unknown ? (part: Union) => void : never) extends (whole: infer Whole) => void
  ? Whole
  : never

/** The methods that `passes` names, as members of the controller. */
export type PassedBy<Instances, Passes extends Named<Instances>> = Intersection<
  {
    [Name in keyof Passes & keyof Instances]: Pick<
      Instances[Name],
      NonNullable<Passes[Name]>[number] & keyof Instances[Name]
    >
  }[keyof Passes & keyof Instances]
>
export type { Named as PassesOf }

/** Gives the controller a method for each action that goes straight to one of its models. */
export function withPasses<Spec extends { passes?: object }>(spec: Spec) {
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
