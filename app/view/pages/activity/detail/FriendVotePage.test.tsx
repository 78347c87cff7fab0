import { render, screen, userEvent } from '@testing-library/react-native'
import { http } from '@/core/http/http'
import { toImmutable } from '@/core/util/immutable'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { createEntryLists } from '../entryLists'
import { FriendVotePage } from './FriendVotePage'

test('lets the user load the leaderboard again after a failure', async () => {
  const activity = { contentId: 9960, activityAwardType: Kind.FRIEND_ASSIST, activityType: 0, activityIntroduce: '' }
  const get = jest.spyOn(http, 'get').mockResolvedValue({ msg: '' })
  const { all, own } = createEntryLists({ change() {} }, activity)
  await all.fetch()
  const props = { activityData: toImmutable(activity), componentData: all.get(), clientComponentData: own.get() }
  render(<FriendVotePage {...(props as unknown as Parameters<typeof FriendVotePage>[0])} />)
  get.mockClear()
  await userEvent.press(screen.getByText('加载失败，点击重试'))
  expect(get.mock.lastCall?.[0]).toContain('/activity/getComponent')
})
