import { Controllers } from './createClass'

test('runs the hooks of mixins before those of the controller, even if one of them throws', () => {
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
  ['closes when the mixin and the controller allow it', true, true, ['mixin', 'own']],
  ['waits for the promise of the mixin before it asks the controller', Promise.resolve(true), true, ['mixin', 'own']],
  ['stays open when the mixin refuses, without asking the controller', Promise.resolve(false), false, ['mixin']],
])('a screen %s', async (_, answer, isClosing, asked) => {
  const calls: string[] = []
  const asks = (name: string, answer: boolean | Promise<boolean>) => ({
    canClose() {
      calls.push(name)
      return answer
    },
  })
  const Controller = Controllers.createClass({ uses: [asks('mixin', answer)], ...asks('own', true) })
  expect(await new Controller().canClose()).toBe(isClosing)
  expect(calls).toEqual(asked)
})
