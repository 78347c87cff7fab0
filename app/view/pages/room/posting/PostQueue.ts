interface Queued {
  /** It has been refused, and its author says what becomes of it. */
  hasFailed?: boolean
}

/**
 * What the user posts, one after the other in the order in which it was made. A post that fails is set aside where it
 * stands, and the others go on.
 */
export class PostQueue<Post extends Queued> {
  /** What has not arrived yet, the oldest first. */
  posts: readonly Post[] = []
  private isSending = false

  constructor(
    /** Gives whether the post has arrived. */
    private send: (post: Post) => Promise<boolean>,
    private onChange: () => void,
  ) {}

  private get next() {
    return this.posts.find(({ hasFailed }) => !hasFailed)
  }

  /** Something goes on its way, or will without the user. */
  get isUnderway() {
    return this.next !== undefined
  }

  add(...posts: readonly Post[]) {
    this.posts = [...this.posts, ...posts]
    this.goOn()
  }

  /** Sends what has failed again, or one of it, before what was made later. */
  retry(posts = this.posts) {
    for (const post of posts) post.hasFailed = false
    this.goOn()
  }

  drop(post: Post) {
    this.posts = this.posts.filter((other) => other !== post)
    this.onChange()
  }

  clear() {
    this.posts = []
  }

  private async goOn() {
    this.onChange()
    if (this.isSending) return
    this.isSending = true
    for (let post = this.next; post; post = this.next) {
      const hasArrived = await this.send(post)
      // It may have been given up meanwhile.
      if (!this.posts.includes(post)) continue
      if (hasArrived) this.posts = this.posts.filter((other) => other !== post)
      else post.hasFailed = true
      this.onChange()
    }
    this.isSending = false
  }
}
