import { render, screen, userEvent } from '@testing-library/react-native'
import { toImmutable } from '@/core/util/immutable'
import { LOST_RESPONSE, mockServer } from '@/testing/mockServer'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { createEntryLists } from '../entryLists'
import { FriendVotePage } from './FriendVotePage'

test('lets the user load the leaderboard again after a failure', async () => {
  const activity = { contentId: 9960, activityAwardType: Kind.FRIEND_ASSIST, activityType: 0, activityIntroduce: '' }
  const server = mockServer({ '/activity/getComponent': LOST_RESPONSE })
  const { all, own } = createEntryLists({ change() {} }, activity)
  await all.fetch()
  const props = { activityData: toImmutable(activity), componentData: all.get(), clientComponentData: own.get() }
  render(<FriendVotePage {...(props as unknown as Parameters<typeof FriendVotePage>[0])} />)
  server.requests.length = 0
  await userEvent.press(screen.getByText('加载失败，点击重试'))
  expect(server.getRequestedPaths().at(-1)).toContain('/activity/getComponent')
})
