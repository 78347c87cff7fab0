import { lazy, membersOnly } from '@/core/page/routerTable'

export const questionRoutes = {
  questionAndAnswer: lazy(() =>
    import('./list/QuestionAndAnswerController').then((m) => m.QuestionAndAnswerController),
  ),
  recipeQuestion: lazy(() => import('./recipe/RecipeQuestionController').then((m) => m.RecipeQuestionController)),
  'question/(:num)': lazy(() => import('./detail/QuestionController').then((m) => m.QuestionController)),
  'answer/(:num)': lazy(() => import('./answer/AnswerPageController').then((m) => m.AnswerPageController)),
  'answer/edit/(:num)': membersOnly(
    lazy(() => import('./answerEdit/AnswerEditController').then((m) => m.AnswerEditController)),
  ),
  'question/edit': membersOnly(lazy(() => import('./ask/QuestionTitleView').then((m) => m.QuestionTitleView))),
  'question/description/(:any)': lazy(() =>
    import('./ask/QuestionDescriptionController').then((m) => m.QuestionDescriptionController),
  ),
  'answer/invitation/(:num)': membersOnly(
    lazy(() => import('./invitation/AnswerInvitationController').then((m) => m.AnswerInvitationController)),
  ),
}
