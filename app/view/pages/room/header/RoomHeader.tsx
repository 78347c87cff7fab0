import { Pressable, StyleSheet, View } from 'react-native'
import { CountdownTimer } from '@/components/ui/CountdownTimer'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { format, parseServerTime, SERVER_TIME_FORMAT } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { getServerTime } from '@/core/util/serverTime'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { LiveShareSheet } from './LiveShareSheet'

interface RoomHeaderProps {
  lesson: Immutable<LiveLesson>
  educationCourseId: string
  /** Only set if the user is the teacher of the lesson, not an assistant. */
  inviteAssistant?(): unknown
}

export function RoomHeader({ lesson, educationCourseId, inviteAssistant }: RoomHeaderProps) {
  const beginTime = lesson.get('beginTime')
  const lessonPageUrl = `/live/lesson/${educationCourseId}` as const
  return (
    <View style={styles.block}>
      {beginTime ? (
        <>
          <Text>本次课程将于{format(parseServerTime(beginTime), 'yyyy年MM月dd日  hh:mm')}开始</Text>
          {/* The countdown ignores changes of its props. The key remounts it when the lesson is rescheduled. */}
          <CountdownTimer
            key={beginTime}
            beginTime={format(new Date(getServerTime()), SERVER_TIME_FORMAT)}
            endTime={beginTime}
          />
        </>
      ) : null}
      <Pressable onPress={() => page.go(lessonPageUrl)}>
        <Text style={styles.link}>查看介绍页</Text>
      </Pressable>
      {inviteAssistant && (
        <InviteOption
          icon={pictures.inviteIcon}
          title="邀请助教老师讲课"
          text="邀请助教老师后可以直接在微信讲课协助老师进行教学"
          onPress={inviteAssistant}
        />
      )}
      <InviteOption
        icon={pictures.shareIcon}
        title="邀请听众听课"
        text="邀请听众听课，可发送邀请卡至微信以及朋友圈，可在微信上直接观看"
        onPress={() => page.showView(<LiveShareSheet lesson={lesson} educationCourseId={educationCourseId} />)}
      />
    </View>
  )
}

interface InviteOptionProps {
  icon: number
  title: string
  text: string
  onPress(): unknown
}

const InviteOption = ({ icon, title, text, onPress }: InviteOptionProps) => (
  <Pressable style={styles.card} onPress={onPress}>
    <SignedImage source={icon} tintColor={colors.orangeB} style={styles.icon} />
    <View style={styles.words}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12, padding: 15, backgroundColor: '#fff' },
  link: { color: colors.blue },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '100%',
    padding: 12,
    borderRadius: 8,
    backgroundColor: '#FFF6F2',
  },
  icon: { width: 32, height: 32 },
  words: { flex: 1, gap: 4 },
  title: { fontWeight: 'bold' },
  text: { fontSize: 12, lineHeight: 17, color: '#999' },
})
