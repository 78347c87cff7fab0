import { createModel } from '@/core/framework/createClass'
import { getLedger } from '@/core/purchase/ledger'
import { mockServer } from '@/testing/mockServer'
import { getRowLink, newbieGuideModel } from './newbieGuideModel'
import { GUIDE_PURCHASE_ITEM_ID } from './newbieUnlockModel'

const MUST_DO = 0
const SKILLS = 1

test.each([
  ['/newbie', MUST_DO, { isApply: 0 }, '/lesson?contentId=7'],
  ['/newbie', SKILLS, { isApply: 0, link: '/recipe/1' }, '/newbie/unlock'],
  ['/newbie', SKILLS, { isApply: 1 }, '/newbie/video?contentId=7'],
  ['/newbie', SKILLS, { isApply: 1, link: '/recipe/1' }, '/recipe/1'],
  ['/baike', 0, { isApply: 0 }, '/newbie/unlock'],
])('on the page %s, in the tab with index %i, a row with %j opens %s', async (__url, tab, row, link) => {
  const data = { courseGuide: [{ courseId: 7, createTime: '2019-05-01 10:00:00', ...row }], isLock: true }
  mockServer({ '/education/getNewbieGuide': data })
  const model = createModel(newbieGuideModel, { __url, __update: jest.fn() })
  await model.fetch(tab)
  expect(model.get().get('data').map(getRowLink).toArray()).toEqual([link])
})

test('does not take an unfinished payment for the guide as paid if a list of the encyclopedia lacks `isLock`', async () => {
  await getLedger().set(GUIDE_PURCHASE_ITEM_ID, 'open')
  const data = { courseGuide: [{ courseId: 7, createTime: '2019-05-01 10:00:00' }] }
  mockServer({ '/education/getNewbieGuide': data })
  const model = createModel(newbieGuideModel, { __url: '/baike', __update: jest.fn() })
  await model.fetch()
  expect(model.get().get('data').map(getRowLink).toArray()).toEqual(['/newbie/unlock'])
})
