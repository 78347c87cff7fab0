import { page } from '@/core/page/page'

/** Who wants to see a leaderboard shares its activity first, as a member; the share then opens it. */
export class RankGate {
  private isWanted = false

  constructor(private open: () => void) {}

  /** Gives whether the viewer has still to share. */
  enter(hasShared: unknown) {
    if (hasShared) this.open()
    else this.isWanted = page.checkLogin()
    return !hasShared && this.isWanted
  }

  /** Gives whether the share has opened the leaderboard. */
  share() {
    if (this.isWanted) this.open()
    return this.isWanted
  }
}
