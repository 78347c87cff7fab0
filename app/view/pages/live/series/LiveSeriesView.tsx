import { StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { CardGrid } from '@/components/ui/CardGrid'
import { getListProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { TitleBarButton } from '@/components/ui/TitleBarButton'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { usePurchaseState } from '@/core/purchase/purchase'
import { shareSDK } from '@/core/share/shareSDK'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { ownsCourse, toCourseItemId } from '@/view/shared/ownership'
import { formatYuan } from '../LessonFee'
import { LiveLessonCell } from '../LiveLessonCell'
import type { LiveSeriesController } from './LiveSeriesController'
import { SeriesHeader } from './SeriesHeader'

export function LiveSeriesView({ series, lessons, isOwner, action }: PageProps<LiveSeriesController>) {
  return (
    <View style={styles.page}>
      <NavBar
        title={series.get('title')}
        left={{ type: 'back' }}
        right={() => <HeaderButtons series={series} isOwner={isOwner} />}
      />
      <CardGrid
        {...getListProps(lessons)}
        cell={LiveLessonCell}
        renderHeader={() => (
          <SeriesHeader series={series} isOwner={isOwner} hasLessons={!lessons.get('data').isEmpty()} />
        )}
        onTop={() => action('fetch')}
      />
      {!isOwner && !ownsCourse(series) && <PayBar series={series} onPress={() => action('enrol')} />}
    </View>
  )
}

function HeaderButtons({ series, isOwner }: { series: Immutable<LiveLesson>; isOwner: boolean }) {
  const setShare = () =>
    shareSDK.setConfig({
      title: `${series.get('title')} By ${series.get('clientName')}`,
      desc: series.get('coverSummary'),
      imgUrl: series.get('coverImage'),
      contentId: series.get('contentId'),
    })
  const edit = () => page.go(`/live/create/series?contentId=${series.get('educationCourseId')}`)
  return (
    <>
      {isOwner && (
        <TitleBarButton image={pictures.editIcon} label="编辑" onPress={edit} buttonContainer={styles.edit} />
      )}
      <ShareButtons wxButtonHidden beforeShare={setShare} />
    </>
  )
}

function PayBar({ series, onPress }: { series: Immutable<LiveLesson>; onPress(): void }) {
  const { isBuying } = usePurchaseState(toCourseItemId(series.get('educationCourseId')))
  const price = series.get('price')
  const title = price ? `付费进入：${formatYuan(price)}` : '报名进入'
  return <BottomButton title={title} style={styles.pay} isBusy={isBuying} onPress={onPress} />
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  /** The same height as the other buttons in the title bar. */
  edit: { height: 44 },
  pay: { backgroundColor: common.color.themeColor },
})
