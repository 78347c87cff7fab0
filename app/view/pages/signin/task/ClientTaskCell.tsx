import { StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { analyseModule } from '@/core/errors/analyseModule'
import type { ActionOf } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { SignTaskType } from '@/view/shared/signinTypes'
import { Accent } from '../Accent'
import { PillButton, type PillLook } from '../PillButton'
import type { SigninAssignController } from './SigninAssignController'
import { type ClientTask, taskStates } from './taskTypes'

const icons: Record<number, number> = {
  [SignTaskType.reward]: pictures.taskRewardIcon,
  [SignTaskType.like]: pictures.taskLikeIcon,
  [SignTaskType.follow]: pictures.taskFollowIcon,
  [SignTaskType.share]: pictures.taskShareIcon,
  [SignTaskType.dish]: pictures.taskDishIcon,
}

const buttons: Record<number, { title: string; look?: PillLook }> = {
  [taskStates.toDo]: { title: '去完成' },
  [taskStates.toClaim]: { title: '领取', look: 'blue' },
  [taskStates.failed]: { title: '失败', look: 'pale' },
  [taskStates.completed]: { title: '已完成', look: 'pale' },
}

type ClientTaskCellProps = ListCellProps<Immutable<ClientTask>, ActionOf<SigninAssignController>>

/** A task. Its button leads to where it is done, or claims what it pays. */
export function ClientTaskCell({ data: task, action }: ClientTaskCellProps) {
  const link = task.get('link')
  // A task that is done nowhere in the app leads nowhere.
  const open =
    link &&
    (() => {
      page.go(link)
      analyseModule.trackEventWithMap('click_sign_task', { page: link })
    })
  const claim = () => action('drawPoint', task.get('pointSignActivityTaskClientId'))
  const state = task.get('state')
  const press = state === taskStates.toClaim ? claim : open || undefined

  return (
    <View style={styles.row}>
      <SignedImage source={icons[task.get('taskType')] ?? pictures.taskAwardIcon} style={styles.icon} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.title, styles.name]}>
            {task.get('title')}
          </Text>
          <Text style={[styles.title, styles.reward]}>
            <Accent> ＋{task.get('point')}Mulbo</Accent>
          </Text>
        </View>
        <Text numberOfLines={2} style={styles.description}>
          {task.get('description')}
        </Text>
      </View>
      {(press || state !== taskStates.toDo) && (
        <PillButton {...(buttons[state] ?? { title: '', look: 'pale' })} onPress={press} />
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
