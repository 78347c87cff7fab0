import { StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { page } from '@/core/page/page'
import { usePurchase } from '@/core/purchase/purchase'
import { pathOf } from '@/core/router/url'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import type { Immutable } from '@/core/util/immutable'
import { type LiveLesson, mayEnter, priceOf } from '@/view/shared/liveLesson'
import { courseItem } from '@/view/shared/ownership'
import { toYuan } from '../LessonFee'

interface EnrolBarProps {
  lesson: Immutable<LiveLesson>
  isOwner: boolean
  onEnrol(): void
}

const { blueColor, themeColor } = common.color

/** Who has come from the room goes back to it. */
function enterRoom(id: number) {
  const routes = page.getCurrentRoutes()
  const index = routes.findLastIndex(({ params }) => pathOf(params?.url ?? '') === `live/room/${id}`)
  return index < 0 ? page.go(`/live/room/${id}`) : page.back(routes.length - 1 - index)
}

/** The foot of a lesson's page: into the room, or what has to come before. */
export function EnrolBar({ lesson, isOwner, onEnrol }: EnrolBarProps) {
  const id = lesson.get('educationCourseId')
  const { isBuying } = usePurchase(courseItem(id))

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
  if (mayEnter(lesson)) return <View style={styles.row}>{enter}</View>

  const price = priceOf(lesson)
  return (
    <BottomButton
      title={price ? `付费进入：${toYuan(price)}` : '报名进入'}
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
