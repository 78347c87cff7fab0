/** A fake `XMLHttpRequest` that stays pending until the test sends it a response. */
class FakeRequest {
  upload: { onprogress?(event: { loaded: number; total: number }): void } = {}
  onloadend?(): void
  responseText = ''
  url = ''
  withCredentials = false

  open(_method: string, url: string) {
    this.url = url
  }

  send() {
    sent.push(this)
  }

  abort() {
    this.respond('')
  }

  respond(answer: object | string) {
    this.responseText = typeof answer === 'string' ? answer : JSON.stringify(answer)
    this.onloadend?.()
  }
}

const sent: FakeRequest[] = []

/**
 * Replaces `XMLHttpRequest` with a fake. Returns the list of requests, to which each later upload is added. Ends the
 * uploads of earlier tests: later ones would wait for them.
 */
export function mockUploads() {
  for (const request of sent) request.abort()
  sent.length = 0
  global.XMLHttpRequest = FakeRequest as unknown as typeof XMLHttpRequest
  return sent
}
