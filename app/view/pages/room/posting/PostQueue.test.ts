import { delay } from '@/core/util/delay'
import { PostQueue } from './PostQueue'

/** A queue whose posts wait until the test answers them. */
function setUp() {
  const sent: string[] = []
  let settle = (_: boolean) => {}
  const send = (post: string) => {
    sent.push(post)
    return new Promise<boolean>((resolve) => {
      settle = resolve
    })
  }
  const queue = new PostQueue(send, jest.fn())
  const answer = async (hasArrived: boolean) => {
    settle(hasArrived)
    await delay(0)
  }
  return { queue, sent, answer }
}

test('posts go one after the other; a failed one holds up those behind it until it is sent again or dropped', async () => {
  const { queue, sent, answer } = setUp()
  for (const post of ['一', '二', '三']) queue.add(post)
  expect(sent).toEqual(['一'])
  await answer(true)
  await answer(false)
  queue.add('四')
  expect(sent).toEqual(['一', '二'])
  expect(queue).toMatchObject({ posts: ['二', '三', '四'], hasFailed: true, isUnderway: false })

  queue.retry()
  await answer(false)
  queue.drop()
  expect(queue).toMatchObject({ posts: ['三', '四'], hasFailed: false, isUnderway: true })
  await answer(true)
  await answer(true)
  expect(sent).toEqual(['一', '二', '二', '三', '四'])
  expect(queue).toMatchObject({ posts: [], isUnderway: false })
})

test('a second tap on the button drops nothing else', async () => {
  const { queue, answer } = setUp()
  for (const post of ['一', '二']) queue.add(post)
  await answer(false)
  for (const _ of ['tap', 'tap']) queue.drop()
  expect(queue.posts).toEqual(['二'])
})

test('once all are given up, the answer to the one on its way changes nothing', async () => {
  const { queue, sent, answer } = setUp()
  for (const post of ['一', '二']) queue.add(post)
  queue.clear()
  await answer(false)
  expect(queue).toMatchObject({ posts: [], hasFailed: false })
  queue.add('三')
  expect(sent).toEqual(['一', '三'])
})
