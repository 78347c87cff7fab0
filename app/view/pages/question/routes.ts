import { membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const questionRoutes = {
  questionAndAnswer: placeholder,
  recipeQuestion: placeholder,
  'question/(:num)': placeholder,
  'answer/(:num)': placeholder,
  'answer/edit/(:num)': placeholder,
  'question/edit': membersOnly(placeholder),
  'question/description/(:any)': placeholder,
  'answer/invitation/(:num)': placeholder,
}
