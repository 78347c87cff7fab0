import { placeholder } from '@/view/placeholder'

export const activityRoutes = {
  'activity/(:num)': placeholder,
  'activityComponent/(:num)': placeholder,
  'activity/candidate/(:num)': placeholder,
  'activityRank/(:num)': placeholder,
  allActivity: placeholder,
  'allActivityWishs/(:num)': placeholder,
  'wishActivityDetail/(:num)': placeholder,
  'wishActivityEdit/(:num)': placeholder,
  'womenActivityDetail/(:num)': placeholder,
  'womenActivityEdit/(:num)': placeholder,
}
