import { page } from '@/core/page/page'

/**
 * Opens the leaderboard of an activity, such as a contest, but only after the user has logged in and shared the
 * activity.
 */
export class LeaderboardGate {
  private opensAfterShare = false

  constructor(private openLeaderboard: () => void) {}

  /**
   * Opens the leaderboard if the user has shared the activity, and returns true if they have to share it first. Guests
   * are sent to the login page.
   */
  openOrRequireShare(hasShared: unknown) {
    if (hasShared) this.openLeaderboard()
    else this.opensAfterShare = page.checkLogin()
    return !hasShared && this.opensAfterShare
  }

  /**
   * Called when the user has shared the activity. If they tried to open the leaderboard before, opens it now and
   * returns true.
   */
  handleShare() {
    if (this.opensAfterShare) this.openLeaderboard()
    return this.opensAfterShare
  }
}
