import { Pressable, StyleSheet } from 'react-native'
import { EducationCourseIsShowFreeEnum } from '@/components/content/educationCodes'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Course } from '@/view/shared/lessonModel'
import { ownsCourse } from '@/view/shared/ownership'
import { BUY_BAR_HEIGHT } from './BuyBar'

/** Tells users who don't own the course whether they can still get it for free by inviting friends. */
export function InviteFriendsNotice({ course }: { course: Course }) {
  const offer = course.get('isShowFreeNum')
  const { SWEEP_QRCODE, POWER } = EducationCourseIsShowFreeEnum
  if (ownsCourse(course) || (offer !== POWER && offer !== SWEEP_QRCODE)) return null
  const member = course.get('courseClient')
  const open = () =>
    page.go(
      withQuery('/assistanceActivity', {
        contentId: member?.get('educationCourseId'),
        clientId: member?.get('clientId'),
      }),
    )
  return (
    <Pressable style={styles.notice} onPress={open} disabled={offer !== POWER}>
      <Text style={styles.text}>{offer === POWER ? '点此免费上课' : '已经没有免费名额了'}</Text>
    </Pressable>
  )
}

export const INVITE_NOTICE_HEIGHT = rpx(80)

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    right: 0,
    bottom: BUY_BAR_HEIGHT + common.bottomSpace,
    width: rpx(422),
    height: INVITE_NOTICE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.greenA,
  },
  text: { fontSize: rpx(30), color: '#fff' },
})
