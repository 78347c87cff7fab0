import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { confirm } from '@/core/dialog/confirm'
import { createModel } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { HOST } from '@/core/router/hosts'
import { shareSDK } from '@/core/share/shareSDK'
import { delay } from '@/core/util/delay'
import { toImmutable } from '@/core/util/immutable'
import { wechat } from '@/platform/wechat'
import { mockServer } from '@/testing/mockServer'
import { liveRoomModel } from './liveRoomModel'

jest.mock('@/core/dialog/confirm')

/** The links of the materials on the server. Changes take effect immediately, responses with the list are delayed. */
let links: string[] = []

mockServer({
  '/course/get': {
    title: '可颂开酥',
    shareTitle: '',
    summary: '今晚 8 点',
    shareDescription: '来听课',
    image: 'a.jpg',
  },
  '/live/inviteGuest': 'a b',
  '/course/checkClientIntoCourse': false,
  async '/course/getAllMaterial'({ pageIndex, pageSize }: { pageIndex: number; pageSize: number }) {
    const data = links
      .slice(pageIndex, pageIndex + pageSize)
      .map((link) => ({ educationCourseMaterialId: Number(link), type: 2, link }))
    const count = links.length
    await delay(20)
    return { count, data }
  },
  '/course/addMaterial'({ link }: { link: string }) {
    links = [...links, link]
  },
  '/course/delMaterial'({ educationCourseMaterialId }: { educationCourseMaterialId: number }) {
    links = links.filter((link) => Number(link) !== educationCourseMaterialId)
  },
})

const enter = () => createModel(liveRoomModel, { __url: '/live/room/12', __update: jest.fn() })

test('shows all materials that were added in quick succession, and removes a deleted one', async () => {
  links = ['1', '2']
  const room = enter()
  const shown = () =>
    room.materials
      .get()
      .get('data')
      .map((material) => material.get('link'))
      .toArray()
  room.fetchMaterials()
  // By now the server has read the list, but not responded yet.
  await delay(10)
  await Promise.all(['3', '4', '5'].map((link) => room.addMaterial(2, link)))
  // This reload is queued after the ones that the additions have started.
  await room.materials.fetchPrev()
  expect(shown()).toEqual(['1', '2', '3', '4', '5'])

  room.deleteMaterial(2)
  jest.mocked(confirm).mock.calls[0][1]()
  await waitFor(() => expect(shown()).toEqual(['1', '3', '4', '5']))
})

test('detects the first visit of a listener, but not of an assistant', async () => {
  const room = enter()
  for (const isAdmin of [false, true]) {
    room.lesson.set(toImmutable({ courseClient: { isAdmin } }) as never)
    expect(await room.isFirstVisit()).toBe(!isAdmin)
  }
})

test('invites assistants with the lesson’s own share settings, and keeps the token out of ordinary links', async () => {
  const room = enter()
  await room.fetch()
  const onShare = jest.fn()
  shareSDK.setConfig({ link: '/dish/5', path: 'pages/dish?contentId=5', onShare })
  const show = jest.spyOn(page, 'showView').mockReturnValue(1)
  const toWechat = jest.spyOn(wechat, 'share').mockResolvedValue(true)
  await room.inviteAssistant()
  jest.useFakeTimers()
  render(show.mock.calls[0][0])
  fireEvent.press(screen.getByText('微信'))
  jest.runAllTimers()
  const link = `${HOST}/live/lesson/12`
  expect(toWechat).toHaveBeenCalledWith(
    expect.objectContaining({ type: 'webpage', title: '可颂开酥', desc: '来听课', link: `${link}?inviteToken=a%20b` }),
  )
  expect(onShare).not.toHaveBeenCalled()
  expect(shareSDK.getConfig().link).toBe(link)
})
