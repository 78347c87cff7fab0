import { lazy, membersOnly } from '@/core/page/routerTable'

export const courseCommunityRoutes = {
  universityNewDishList: lazy(() =>
    import('./homeworkList/NewCourseDishListController').then((m) => m.NewCourseDishListController),
  ),
  'universityDish/(:num)': lazy(() => import('./homework/CourseDishController').then((m) => m.CourseDishController)),
  universityFaq: lazy(() => import('./faq/FaqController').then((m) => m.FaqController)),
  universityFaqList: lazy(() => import('./faq/FaqListController').then((m) => m.FaqListController)),
  universityFaqClientList: membersOnly(
    lazy(() => import('./faq/FaqClientListController').then((m) => m.FaqClientListController)),
  ),
  universityFaqEdit: lazy(() => import('./faq/FaqEditController').then((m) => m.FaqEditController)),
  dishRank: lazy(() => import('./homeworkList/DishRankController').then((m) => m.DishRankController)),
  dishEdit: lazy(() => import('./homeworkEdit/DishEditController').then((m) => m.DishEditController)),
  lessonRate: lazy(() => import('./rating/LessonRateController').then((m) => m.LessonRateController)),
  assistanceActivity: lazy(() =>
    import('./assistance/AssistanceActivityController').then((m) => m.AssistanceActivityController),
  ),
  'universityTeacher/(:num)': lazy(() => import('./teacher/TeacherController').then((m) => m.TeacherController)),
  'lesson/faq/search': lazy(() => import('./faq/FaqSearchController').then((m) => m.FaqSearchController)),
  newbie: lazy(() => import('./guide/NewbieController').then((m) => m.NewbieController)),
  'newbie/unlock': membersOnly(
    lazy(() => import('./guide/NewbieUnlockController').then((m) => m.NewbieUnlockController)),
  ),
  'newbie/video': membersOnly(lazy(() => import('./guide/NewbieVideoController').then((m) => m.NewbieVideoController))),
  baike: lazy(() => import('./guide/NewbieController').then((m) => m.NewbieController)),
  'article/(:num)': lazy(() => import('./article/ArticleController').then((m) => m.ArticleController)),
}
