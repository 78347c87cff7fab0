import { render, screen } from '@testing-library/react-native'
import { toImmutable } from '@/core/util/immutable'
import { ApplyProgressDialog } from './ApplyProgressDialog'
import { ApplyState } from './ApplyState'

const MAY_APPLY = { isMaster: 0, hasJurisdiction: 1 }
const MAY_NOT = { isMaster: 0, hasJurisdiction: 0 }
const EXPERT = { isMaster: 1, hasJurisdiction: 0 }

test.each([
  ['an expert whose application was refused', EXPERT, 4, '恭喜你已成为了食谱达人', undefined],
  ['an application that has passed', MAY_APPLY, 3, '恭喜你已成为了食谱达人', undefined],
  ['who may apply', MAY_APPLY, 0, '您当前还不是食谱达人', '申请认证'],
  ['who may not', MAY_NOT, 0, '您当前还没有成为食谱达人的资格', undefined],
  ['a refusal', MAY_APPLY, 4, '已申请未通过，每隔15天可再申请一次', '审核未通过，查看原因'],
  ['an application that waits', MAY_NOT, 1, '申请中，可查看进度', '查看进度'],
])('%s', (_case, status, isDeal, text, title) => {
  render(<ApplyState application={toImmutable({ ...status, isDeal })} apply={jest.fn()} showProgress={jest.fn()} />)
  expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryByRole('button')?.props.accessibilityLabel).toBe(title)
})

test('the progress of a refused application ends with the reason', () => {
  const times = { createTime: '2019-03-05 08:00:00', modifyTime: '2019-03-07 08:00:00' }
  render(
    <ApplyProgressDialog progressData={toImmutable({ ...MAY_APPLY, isDeal: 4, ...times, dealDesc: '图片不清楚' })} />,
  )
  for (const text of ['申请人提交申请', '待审核', '小编正在审核中', '图片不清楚', '2019.03.05'])
    expect(screen.getByText(text)).toBeTruthy()
  expect(screen.getAllByText('2019.03.07')).toHaveLength(2)
})
