import type { RouteName } from './routers'

/** Screens that need a logged-in user. Aliases are listed one by one: opening `self/(:num)` needs none. */
const routes = [
  'client/(:num)',
  'dish/edit',
  'draft',
  'draft/(:num)',
  'live/test/invitation',
  'question/edit',
  'recipe/(:num)/edit',
  'recipe/firstEdit',
  'remind/all',
  'remind/question',
  'signinWheel',
  'signinShowMood',
  'signinAssign',
  'duiba',
  'live/client/course',
  'newbie/unlock',
  'newbie/video',
  'mall',
  'lesson',
  'lessonSeries',
  'learn',
  'learnSeries',
  'recharge',
  'account/feedback',
] as const satisfies readonly RouteName[]

export const mustLoginRoutes: ReadonlySet<string> = new Set(routes)
