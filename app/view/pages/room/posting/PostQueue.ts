interface QueuedPost {
  /** Whether sending has failed. The post then waits until the user retries or deletes it. */
  hasFailed?: boolean
}

/**
 * Sends posts one after another, in the order in which they were added. A failed post keeps its position in the queue,
 * but doesn't stop the ones after it.
 */
export class PostQueue<Post extends QueuedPost> {
  /** Posts that haven't been sent yet, including failed ones. Oldest first. */
  posts: readonly Post[] = []
  private isSending = false

  constructor(
    /** Resolves to true if the server has received the post. */
    private send: (post: Post) => Promise<boolean>,
    private onChange: () => void,
  ) {}

  private get nextPost() {
    return this.posts.find(({ hasFailed }) => !hasFailed)
  }

  /** Whether any posts are being sent or waiting to be sent. Failed posts don't count. */
  get hasPendingPosts() {
    return this.nextPost !== undefined
  }

  add(...posts: readonly Post[]) {
    this.posts = [...this.posts, ...posts]
    this.sendPending()
  }

  retry(posts = this.posts) {
    for (const post of posts) post.hasFailed = false
    this.sendPending()
  }

  drop(post: Post) {
    this.posts = this.posts.filter((other) => other !== post)
    this.onChange()
  }

  clear() {
    this.posts = []
  }

  private async sendPending() {
    this.onChange()
    if (this.isSending) return
    this.isSending = true
    for (let post = this.nextPost; post; post = this.nextPost) {
      const hasArrived = await this.send(post)
      // The user may have deleted the post while it was being sent.
      if (!this.posts.includes(post)) continue
      if (hasArrived) this.posts = this.posts.filter((other) => other !== post)
      else post.hasFailed = true
      this.onChange()
    }
    this.isSending = false
  }
}
