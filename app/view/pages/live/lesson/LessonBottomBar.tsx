import { StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { page } from '@/core/page/page'
import { usePurchaseState } from '@/core/purchase/purchase'
import { getRoutePath } from '@/core/router/url'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import type { Immutable } from '@/core/util/immutable'
import { canEnterRoom, getLessonPrice, type LiveLesson } from '@/view/shared/liveLesson'
import { toCourseItemId } from '@/view/shared/ownership'
import { formatYuan } from '../LessonFee'

interface LessonBottomBarProps {
  lesson: Immutable<LiveLesson>
  isOwner: boolean
  onEnrol(): void
}

const { blueColor, themeColor } = common.color

/** Opens the live room, or goes back to it if it's already open below this page. */
function enterRoom(id: number) {
  const routes = page.getCurrentRoutes()
  const index = routes.findLastIndex(({ params }) => getRoutePath(params?.url ?? '') === `live/room/${id}`)
  return index < 0 ? page.go(`/live/room/${id}`) : page.back(routes.length - 1 - index)
}

export function LessonBottomBar({ lesson, isOwner, onEnrol }: LessonBottomBarProps) {
  const id = lesson.get('educationCourseId')
  const { isBuying } = usePurchaseState(toCourseItemId(id))

  const enter = (
    <BottomButton title="进入课程" style={styles.enter} onPress={() => page.checkLogin(() => enterRoom(id))} />
  )
  if (isOwner) {
    return (
      <View style={styles.row}>
        <BottomButton
          title="编辑介绍页"
          icon={pictures.editIcon}
          style={styles.edit}
          onPress={() => page.go(`/live/lesson/${id}/edit`)}
        />
        {enter}
      </View>
    )
  }
  if (canEnterRoom(lesson)) return <View style={styles.row}>{enter}</View>

  const price = getLessonPrice(lesson)
  return (
    <BottomButton
      title={price ? `付费进入：${formatYuan(price)}` : '报名进入'}
      style={{ backgroundColor: price ? themeColor : blueColor }}
      isBusy={isBuying}
      onPress={onEnrol}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  enter: { flex: 1, backgroundColor: blueColor },
  edit: { flex: 1, backgroundColor: common.color.yellowColor },
})
