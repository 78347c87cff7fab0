import { membersOnly } from '@/core/router/page'
import { placeholder } from '@/view/placeholder'

export const courseCommunityRoutes = {
  universityNewDishList: placeholder,
  'universityDish/(:num)': placeholder,
  universityFaq: placeholder,
  universityFaqList: placeholder,
  universityFaqClientList: placeholder,
  universityFaqEdit: placeholder,
  dishRank: placeholder,
  dishEdit: placeholder,
  lessonRate: placeholder,
  assistanceActivity: placeholder,
  'universityTeacher/(:num)': placeholder,
  'lesson/faq/search': placeholder,
  newbie: placeholder,
  'newbie/unlock': membersOnly(placeholder),
  'newbie/video': membersOnly(placeholder),
  baike: placeholder,
  'article/(:num)': placeholder,
}
