/**
 * What the user posts, in the order in which it was made. A post that fails keeps its place, and those behind it wait:
 * the user sends it again or drops it.
 */
export class PostQueue<Post> {
  /** What has not arrived yet, the oldest first. */
  posts: readonly Post[] = []
  /** The first of them has failed. */
  hasFailed = false
  private isSending = false

  constructor(
    /** Gives whether the post has arrived. */
    private send: (post: Post) => Promise<boolean>,
    private onChange: () => void,
  ) {}

  /** Something goes on its way, or will without the user. */
  get isUnderway() {
    return this.posts.length > 0 && !this.hasFailed
  }

  /** Takes what was not sent the last time. The user says what becomes of it. */
  restore(posts: readonly Post[]) {
    this.posts = posts
    this.hasFailed = posts.length > 0
    this.onChange()
  }

  add(post: Post) {
    this.posts = [...this.posts, post]
    this.goOn()
  }

  /** Sends the one that has failed again. */
  retry() {
    this.hasFailed = false
    this.goOn()
  }

  /** Gives up the one that has failed. */
  drop() {
    if (!this.hasFailed) return
    this.posts = this.posts.slice(1)
    this.retry()
  }

  clear() {
    this.posts = []
    this.hasFailed = false
  }

  private async goOn() {
    this.onChange()
    if (this.isSending) return
    this.isSending = true
    while (this.isUnderway) {
      const [post] = this.posts
      const hasArrived = await this.send(post)
      // All may have been given up meanwhile.
      if (post !== this.posts[0]) continue
      if (hasArrived) this.posts = this.posts.slice(1)
      else this.hasFailed = true
      this.onChange()
    }
    this.isSending = false
  }
}
