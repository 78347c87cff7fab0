import { Controllers } from './createClass'

test('the hooks of powers run before those of the controller, also after one has failed', () => {
  jest.spyOn(console, 'error').mockImplementation()
  const calls: string[] = []
  const broken = {
    onDestroy() {
      throw new TypeError('no microphone')
    },
  }
  const kneading = {
    dough: '酵母',
    onDestroy(this: { dough: string }) {
      calls.push(this.dough)
    },
  }
  const Controller = Controllers.createClass({
    uses: [broken, kneading],
    onDestroy() {
      calls.push(`${this.dough} own`)
    },
  })
  new Controller().onDestroy()
  expect(calls).toEqual(['酵母', '酵母 own'])
})

test.each([
  ['closes when everybody allows it', true, true, ['power', 'own']],
  ['waits for an answer before it asks the next', Promise.resolve(true), true, ['power', 'own']],
  ['stays when a power wants to, and asks nobody else', Promise.resolve(false), false, ['power']],
])('a screen %s', async (_, answer, isClosing, asked) => {
  const calls: string[] = []
  const asks = (name: string, answer: boolean | Promise<boolean>) => ({
    canClose() {
      calls.push(name)
      return answer
    },
  })
  const Controller = Controllers.createClass({ uses: [asks('power', answer)], ...asks('own', true) })
  expect(await new Controller().canClose()).toBe(isClosing)
  expect(calls).toEqual(asked)
})
