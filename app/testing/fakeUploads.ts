/** An upload that waits until the test answers it. */
class FakeRequest {
  upload: { onprogress?(event: { loaded: number; total: number }): void } = {}
  onloadend?(): void
  responseText = ''
  url = ''

  open(_method: string, url: string) {
    this.url = url
  }

  send() {
    sent.push(this)
  }

  abort() {
    this.answer('')
  }

  answer(answer: object | string) {
    this.responseText = typeof answer === 'string' ? answer : JSON.stringify(answer)
    this.onloadend?.()
  }
}

const sent: FakeRequest[] = []

/** Takes the place of the network. The uploads sent since then are in the list. */
export function fakeUploads() {
  sent.length = 0
  global.XMLHttpRequest = FakeRequest as unknown as typeof XMLHttpRequest
  return sent
}
