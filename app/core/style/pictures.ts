/** The app's own pictures, each named once. */
export const pictures: Record<string, number> = {
  errorReloadIcon: require('@tabler/icons/outline/refresh.svg'),
  errorBackIcon: require('@tabler/icons/outline/arrow-back-up.svg'),
  tabbarHome: require('@tabler/icons/outline/home.svg'),
  tabbarHomeActive: require('@tabler/icons/filled/home.svg'),
  studyFooterIcon: require('@tabler/icons/outline/video.svg'),
  studyFooterActiveIcon: require('@tabler/icons/filled/video.svg'),
  tabbarShow: require('@tabler/icons/outline/cookie.svg'),
  tabbarShowActive: require('@tabler/icons/filled/cookie.svg'),
  tabbarMe: require('@tabler/icons/outline/user.svg'),
  tabbarMeActive: require('@tabler/icons/filled/user.svg'),
}
