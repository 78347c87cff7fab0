import { accountModule } from './areas/account/accountModule'
import { activityModule } from './areas/activity/activityModule'
import { collectionModule } from './areas/collection/collectionModule'
import { coreModule } from './areas/core/coreModule'
import { courseModule } from './areas/course/courseModule'
import { dishModule } from './areas/dish/dishModule'
import { guideModule } from './areas/guide/guideModule'
import { homeModule } from './areas/home/homeModule'
import { liveModule } from './areas/live/liveModule'
import { mallModule } from './areas/mall/mallModule'
import { questionModule } from './areas/question/questionModule'
import { recipeModule } from './areas/recipe/recipeModule'
import { roomModule } from './areas/room/roomModule'
import { searchModule } from './areas/search/searchModule'
import { signinModule } from './areas/signin/signinModule'
import { socialModule } from './areas/social/socialModule'
import { userModule } from './areas/user/userModule'
import type { ServiceModule } from './serviceModule'

/**
 * All areas of the sample service. Sample content is created in this order: put an area after those that it builds on.
 */
export const serviceModules: ServiceModule[] = [
  coreModule,
  accountModule,
  socialModule,
  recipeModule,
  dishModule,
  questionModule,
  collectionModule,
  guideModule,
  courseModule,
  liveModule,
  roomModule,
  homeModule,
  searchModule,
  userModule,
  signinModule,
  mallModule,
  activityModule,
]
