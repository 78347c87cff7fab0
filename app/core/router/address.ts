/** The patterns of all routes; `app/view/routers.ts` fills them in. */
// biome-ignore lint/suspicious/noEmptyInterface: core knows no page
export interface Routes {}

type Fill<Pattern> = Pattern extends `${infer Start}(:num)${infer End}`
  ? `${Start}${number}${End}`
  : Pattern extends `${infer Start}(:any)`
    ? `${Start}${string}`
    : Pattern

type Path = Fill<keyof Routes>

/** Without the slashes at its ends and the query. */
type Trim<A> = A extends `/${infer Rest}`
  ? Trim<Rest>
  : A extends `${infer Rest}?${string}`
    ? Trim<Rest>
    : A extends `${infer Rest}/`
      ? Rest
      : A

/** Ids that come from another address are texts. */
type WithIds<A> = A extends `${infer Segment}/${infer Rest}` ? `${Id<Segment>}/${WithIds<Rest>}` : Id<A>
type Id<Segment> = string extends Segment ? number : Segment

/**
 * What `page.go` takes: a written address must fit a route, so that `/drafts` does not compile.
 * Free text, such as a link from the service, may lead anywhere.
 */
export type Address<A extends string> = string extends A ? A : WithIds<Trim<A>> extends Path ? A : Path
