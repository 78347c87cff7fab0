import { StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { analyseModule } from '@/core/errors/analyseModule'
import type { ActionFunction } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { SignTaskType } from '@/view/shared/signinTypes'
import { AccentText } from '../AccentText'
import { PillButton, type PillButtonVariant } from '../PillButton'
import type { SigninAssignController } from './SigninAssignController'
import { type ClientTask, taskStates } from './taskTypes'

const taskIcons: Record<number, number> = {
  [SignTaskType.reward]: pictures.taskRewardIcon,
  [SignTaskType.like]: pictures.taskLikeIcon,
  [SignTaskType.follow]: pictures.taskFollowIcon,
  [SignTaskType.share]: pictures.taskShareIcon,
  [SignTaskType.dish]: pictures.taskDishIcon,
}

const buttonsByTaskState: Record<number, { title: string; look?: PillButtonVariant }> = {
  [taskStates.toDo]: { title: '去完成' },
  [taskStates.toClaim]: { title: '领取', look: 'blue' },
  [taskStates.failed]: { title: '失败', look: 'pale' },
  [taskStates.completed]: { title: '已完成', look: 'pale' },
}

type ClientTaskCellProps = ListCellProps<Immutable<ClientTask>, ActionFunction<SigninAssignController>>

/** A task, with a button that opens the page where the task is completed, or claims the reward. */
export function ClientTaskCell({ data: task, action }: ClientTaskCellProps) {
  const link = task.get('link')
  // Some tasks have no link, because they aren't completed on a page of the app.
  const openTaskPage =
    link &&
    (() => {
      page.go(link)
      analyseModule.trackEventWithMap('click_sign_task', { page: link })
    })
  const claim = () => action('drawPoint', task.get('pointSignActivityTaskClientId'))
  const state = task.get('state')
  const handlePress = state === taskStates.toClaim ? claim : openTaskPage || undefined

  return (
    <View style={styles.row}>
      <SignedImage source={taskIcons[task.get('taskType')] ?? pictures.taskAwardIcon} style={styles.icon} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.title, styles.name]}>
            {task.get('title')}
          </Text>
          <Text style={[styles.title, styles.reward]}>
            <AccentText> ＋{task.get('point')}Mulbo</AccentText>
          </Text>
        </View>
        <Text numberOfLines={2} style={styles.description}>
          {task.get('description')}
        </Text>
      </View>
      {(handlePress || state !== taskStates.toDo) && (
        <PillButton {...(buttonsByTaskState[state] ?? { title: '', look: 'pale' })} onPress={handlePress} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: rpx(150), paddingHorizontal: rpx(30) },
  icon: { width: rpx(60), height: rpx(60), tintColor: colors.orangeA },
  words: { flex: 1, marginHorizontal: rpx(24) },
  line: { flexDirection: 'row' },
  name: { flexShrink: 1 },
  reward: { flexShrink: 0 },
  title: { fontSize: rpx(30), fontWeight: 'bold', color: colors.black31 },
  description: { marginTop: rpx(8), fontSize: rpx(24), color: '#999' },
})
