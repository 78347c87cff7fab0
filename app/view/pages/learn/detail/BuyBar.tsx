import { ActivityIndicator, Animated, Pressable, StyleSheet } from 'react-native'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { usePanelSlide } from '@/core/dialog/useSlide'
import { analyseModule } from '@/core/errors/analyseModule'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { usePurchaseState } from '@/core/purchase/purchase'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { getNotOnSaleMessage } from '@/view/shared/lessonModel'
import { ownsCourse, toCourseItemId } from '@/view/shared/ownership'
import { canStartLearning, getPriceBeforeDeductions, isFreeForUser, isSeries } from '../courseOffer'
import type { SharedLessonProps } from './LessonScreen'

interface BuyBarProps extends SharedLessonProps {
  /** Whether to animate the bar as it appears. True on pages where it appears only after the user has scrolled. */
  slidesIn: boolean
}

export function BuyBar({ data: course, contentId, action, slidesIn }: BuyBarProps) {
  const { style } = usePanelSlide({ from: slidesIn ? BUY_BAR_HEIGHT + common.bottomSpace : 0, duration: 250 })
  const id = course.get('educationCourseId')
  const { isBuying } = usePurchaseState(toCourseItemId(id))
  const canLearn = canStartLearning(course)
  const isCollected = Boolean(course.get('isCollect'))
  const courseParams = { contentId: id, title: course.get('title') }

  const learn = () => page.go(`/${isSeries(course) ? 'learnSeries' : 'learn'}?contentId=${id}`)
  const tryWatch = () => {
    learn()
    analyseModule.trackEventWithMap('click_lesson_trywatch', { contentId })
  }
  const buy = () =>
    page.checkLogin(() => {
      const obstacle = getNotOnSaleMessage(course)
      if (obstacle) return message(obstacle)
      if (!isSeries(course) && isFreeForUser(course)) return action('applyCourse', learn)
      page.go(`/lessonCart?contentId=${id}&type=${isSeries(course) ? 'series' : ''}`)
      analyseModule.trackEventWithMap('click_lesson_buy', { contentId })
    })
  const collect = () => {
    action('collect')
    setLastType(CollectTypes.LESSON)
  }

  return (
    <Animated.View style={[styles.bar, style]}>
      {canLearn ? (
        <>
          <BarButton
            icon={pictures.tutorIcon}
            title="问导师"
            onPress={() => page.go(withQuery('/universityFaqList', courseParams))}
          />
          <BarButton
            icon={pictures.homeworkIcon}
            title="交作业"
            onPress={() => page.go(withQuery('/dishRank', courseParams))}
          />
        </>
      ) : (
        <BarButton
          icon={pictures.serviceIcon}
          title="客服"
          onPress={() =>
            page.go(withQuery('/account/feedback', { educationCourseId: isSeries(course) ? '' : contentId }))
          }
        />
      )}
      <BarButton
        icon={isCollected ? images.navigation.collect_active : images.navigation.collect}
        title={isCollected ? '已收藏' : '收藏'}
        isDone={isCollected}
        onPress={collect}
      />
      {!canLearn && course.get('hasTrySeeVideo') && (
        <Pressable style={styles.trial} onPress={tryWatch}>
          <Text style={styles.mainText}>试看</Text>
        </Pressable>
      )}
      <Pressable style={styles.main} onPress={ownsCourse(course) ? learn : buy} disabled={isBuying}>
        {isBuying ? <ActivityIndicator color="#fff" /> : <MainButtonLabel {...{ course, canLearn }} />}
      </Pressable>
    </Animated.View>
  )
}

function MainButtonLabel({ course, canLearn }: { course: SharedLessonProps['data']; canLearn: boolean }) {
  if (canLearn) return <Text style={styles.mainText}>去上课</Text>
  const originPrice = course.get('originPrice') ?? 0
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.mainText}>
      {originPrice > (course.get('price') ?? 0) && (
        <>
          <Text style={styles.originPrice}>￥{originPrice}</Text>{' '}
        </>
      )}
      ￥{getPriceBeforeDeductions(course)} {isSeries(course) ? '购买专栏' : '购买本课程'}
    </Text>
  )
}

interface BarButtonProps {
  icon: number
  title: string
  isDone?: boolean
  onPress(): void
}

const BarButton = ({ icon, title, isDone, onPress }: BarButtonProps) => (
  <Pressable style={styles.button} onPress={onPress}>
    <SignedImage source={icon} style={[styles.icon, isDone && { tintColor: colors.accent }]} />
    <Text style={[styles.title, isDone && { color: colors.accent }]}>{title}</Text>
  </Pressable>
)

/** Height without the safe area at the bottom of the screen. */
export const BUY_BAR_HEIGHT = rpx(98)

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    height: BUY_BAR_HEIGHT + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: colors.grayB,
    backgroundColor: '#fff',
  },
  button: { width: rpx(110), alignItems: 'center', justifyContent: 'center' },
  icon: { width: rpx(44), height: rpx(44) },
  title: { marginTop: rpx(2), fontSize: rpx(20), lineHeight: rpx(28), color: colors.black31 },
  trial: { width: rpx(130), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.golden },
  main: {
    flex: 1,
    paddingHorizontal: rpx(16),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
  mainText: { fontSize: rpx(30), fontWeight: 'bold', color: '#fff' },
  originPrice: {
    fontSize: rpx(24),
    fontWeight: 'normal',
    color: 'rgba(255,255,255,0.7)',
    textDecorationLine: 'line-through',
  },
})
