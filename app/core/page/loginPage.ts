import { type NavigationStateChange, navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { isLogin, type NavigationRoute, rootNavigator } from '@/core/navigation/rootNavigator'
import { isTouchedSince } from '@/core/overlay/SecondTapShield'
import { unsent } from '@/core/sending/unsent'
import { hasLoggedOut } from '@/core/session/session'
import { onUserChange, userState } from '@/core/session/userState'
import { oneAtATime } from '@/core/util/oneAtATime'
import { page } from './page'

/**
 * The screen whose loads have led to the login page last. A guest who comes back without a login may look around
 * and leave: what the screen loads by itself does not lead there again.
 */
let declinedScreen: string | undefined = ''
/** When the login page was closed last: what the screen below asks for before the next touch, it loads by itself. */
let closedAt = Number.NEGATIVE_INFINITY

const isForMembers = (route: NavigationRoute) => page.isForMembers(route)
const isOnMembersScreen = () => page.getCurrentRoutes().slice(-1).some(isForMembers)

/**
 * The answer to a logout may find the user anywhere. Who has gone on to a screen that is for everybody stays there, and
 * so does, if they want to, who is writing something.
 */
function goOnAsGuest() {
  const front = page.getCurrentRoutes().at(-1)
  page.closeAll((route) => isForMembers(route) && route !== front)
  if (isOnMembersScreen()) return page.backToTop('index')
  page.reload()
}

onUserChange((now, former) => {
  const { state } = now
  if (hasLoggedOut(now, former)) goOnAsGuest()
  if (state === 'member') declinedScreen = ''
  // Who has stepped back before the login succeeds is on a screen that has loaded for a guest.
  if (state === 'member' && former.state === 'guest' && !page.isLoggingIn()) page.reload()
  if (state === 'ended' && isOnMembersScreen()) open(false)
})

/** It takes a moment until the login page is there, and several requests may be refused at once. */
const open = oneAtATime(async (isOnTap: boolean) => {
  const routes = page.getCurrentRoutes()
  const screen = routes.at(-1)?.key
  if (routes.some(isLogin) || (screen === declinedScreen && !isOnTap)) return
  declinedScreen = screen
  page.markCurrentRoute()
  // A tap may have led there meanwhile: it is one page.
  await page.navigate('login')
})

/** Whoever leaves the login page without a login after a session has expired goes on as a guest. */
const watch: NavigationStateChange = (previous, { routes }) => {
  if (!previous?.routes.some(isLogin) || routes.some(isLogin)) return
  closedAt = performance.now()
  if (userState.get().state !== 'ended') return
  declinedScreen = routes.at(-1)?.key
  userState.tell('decline')
}
navigationStateListenerCenter.add(watch)

/** The login page that nobody has asked for: the way there after a refusal, and the way back without a login. */
export const loginPage = {
  /** For a request that begins now. Gives what leads to the login page if that is refused. */
  forRequest() {
    const isUserActive = isTouchedSince(closedAt)
    const formerClosing = closedAt
    // Who has closed the login page since has declined it for this request, too.
    return (isOnTap: boolean) => open(isOnTap && isUserActive && formerClosing === closedAt)
  },

  /** Leaves it, and the screens below it that only members may open. One with an unsent text waits. */
  leaveAsGuest() {
    const routes = page.getCurrentRoutes()
    const { key } = routes[routes.findIndex(isLogin) - 1]
    const stays = (route: NavigationRoute) => !isForMembers(route) || (route.key === key && unsent.isOn(key))
    rootNavigator.keep((route) => !isLogin(route) && stays(route))
  },
}
