import { render, screen } from '@testing-library/react-native'
import { toImmutable } from '@/core/util/immutable'
import { ApplyProgressDialog } from './ApplyProgressDialog'
import { ExpertApplicationStatus } from './ExpertApplicationStatus'

const ELIGIBLE_USER = { isMaster: 0, hasJurisdiction: 1 }
const INELIGIBLE_USER = { isMaster: 0, hasJurisdiction: 0 }
const EXPERT = { isMaster: 1, hasJurisdiction: 0 }

test.each([
  ['ignores a rejected application of an expert', EXPERT, 4, '恭喜你已成为了食谱达人', undefined],
  ['shows an approved application', ELIGIBLE_USER, 3, '恭喜你已成为了食谱达人', undefined],
  ['lets eligible users apply', ELIGIBLE_USER, 0, '您当前还不是食谱达人', '申请认证'],
  ['does not let other users apply', INELIGIBLE_USER, 0, '您当前还没有成为食谱达人的资格', undefined],
  ['shows a rejection', ELIGIBLE_USER, 4, '已申请未通过，每隔15天可再申请一次', '审核未通过，查看原因'],
  ['shows a pending application', INELIGIBLE_USER, 1, '申请中，可查看进度', '查看进度'],
])('%s', (_case, status, isDeal, text, title) => {
  render(
    <ExpertApplicationStatus
      application={toImmutable({ ...status, isDeal })}
      apply={jest.fn()}
      showProgress={jest.fn()}
    />,
  )
  expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryByRole('button')?.props.accessibilityLabel).toBe(title)
})

test('shows the reason as the last step of a rejected application', () => {
  const times = { createTime: '2019-03-05 08:00:00', modifyTime: '2019-03-07 08:00:00' }
  render(
    <ApplyProgressDialog
      progressData={toImmutable({ ...ELIGIBLE_USER, isDeal: 4, ...times, dealDesc: '图片不清楚' })}
    />,
  )
  for (const text of ['申请人提交申请', '待审核', '小编正在审核中', '图片不清楚', '2019.03.05'])
    expect(screen.getByText(text)).toBeTruthy()
  expect(screen.getAllByText('2019.03.07')).toHaveLength(2)
})
