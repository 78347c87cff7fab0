/**
 * The patterns of all routes, e.g. `recipe/(:num)`. They are added by `app/view/routers.ts`, which extends this
 * interface.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the routes are added from outside, as core must not import pages
export interface Routes {}

/** Replaces the placeholder in a pattern with its type: `recipe/(:num)` becomes `recipe/${number}`. */
type FillPlaceholders<Pattern> = Pattern extends `${infer Start}(:num)${infer End}`
  ? `${Start}${number}${End}`
  : Pattern extends `${infer Start}(:any)`
    ? `${Start}${string}`
    : Pattern

type RoutePath = FillPlaceholders<keyof Routes>

/** Removes the query and the slashes at both ends: `/recipe/5/?from=home` becomes `recipe/5`. */
type ExtractPath<A> = A extends `/${infer Rest}`
  ? ExtractPath<Rest>
  : A extends `${infer Rest}?${string}`
    ? ExtractPath<Rest>
    : A extends `${infer Rest}/`
      ? Rest
      : A

/**
 * Replaces path segments of type string by numbers: `recipe/${string}` becomes `recipe/${number}`. Ids that were read
 * from another address are strings, but the patterns of routes contain numbers.
 */
type WithNumericIds<A> = A extends `${infer Segment}/${infer Rest}`
  ? `${StringToNumber<Segment>}/${WithNumericIds<Rest>}`
  : StringToNumber<A>
type StringToNumber<Segment> = string extends Segment ? number : Segment

/**
 * Type of the addresses that `page.go` accepts. A string literal must match a route, so that `/drafts` doesn't compile
 * if there is no such page. Variables of type string, such as links from the server, are always accepted.
 */
export type Address<A extends string> = string extends A
  ? A
  : WithNumericIds<ExtractPath<A>> extends RoutePath
    ? A
    : RoutePath
