import type { Area } from './area'
import { accountArea } from './areas/account/accountArea'
import { activityArea } from './areas/activity/activityArea'
import { collectionArea } from './areas/collection/collectionArea'
import { coreArea } from './areas/core/coreArea'
import { courseArea } from './areas/course/courseArea'
import { dishArea } from './areas/dish/dishArea'
import { guideArea } from './areas/guide/guideArea'
import { homeArea } from './areas/home/homeArea'
import { liveArea } from './areas/live/liveArea'
import { mallArea } from './areas/mall/mallArea'
import { questionArea } from './areas/question/questionArea'
import { recipeArea } from './areas/recipe/recipeArea'
import { roomArea } from './areas/room/roomArea'
import { searchArea } from './areas/search/searchArea'
import { signinArea } from './areas/signin/signinArea'
import { socialArea } from './areas/social/socialArea'
import { userArea } from './areas/user/userArea'

/** All areas of the sample service. An area whose sample content builds on another area's must come after that area. */
export const areas: Area[] = [
  coreArea,
  accountArea,
  socialArea,
  recipeArea,
  dishArea,
  questionArea,
  collectionArea,
  guideArea,
  courseArea,
  liveArea,
  roomArea,
  homeArea,
  searchArea,
  userArea,
  signinArea,
  mallArea,
  activityArea,
]
