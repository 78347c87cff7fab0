import { placeholder } from '@/view/placeholder'

export const userRoutes = {
  'client/(:num)': placeholder,
  'collect/(:num)': placeholder,
  'draft/(:num)': placeholder,
  draft: placeholder,
  level: placeholder,
  'remind/question': placeholder,
  'remind/follow/(:num)': placeholder,
  'remind/letter': placeholder,
  'remind/all': placeholder,
  'remind/other': placeholder,
  'remind/reward': placeholder,
  'remind/comment': placeholder,
  'remind/lesson': placeholder,
  account: placeholder,
  'account/profile': placeholder,
  'account/feedback': placeholder,
  'notice/(:num)': placeholder,
  'dishshow/(:num)': placeholder,
  'friend/invitation': placeholder,
  history: placeholder,
}
