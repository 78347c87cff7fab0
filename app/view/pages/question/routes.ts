import { lazy, membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const questionRoutes = {
  questionAndAnswer: placeholder,
  recipeQuestion: placeholder,
  'question/(:num)': lazy(() => import('./detail/QuestionController').then((m) => m.QuestionController)),
  'answer/(:num)': lazy(() => import('./answer/AnswerPageController').then((m) => m.AnswerPageController)),
  'answer/edit/(:num)': placeholder,
  'question/edit': membersOnly(placeholder),
  'question/description/(:any)': placeholder,
  'answer/invitation/(:num)': placeholder,
}
