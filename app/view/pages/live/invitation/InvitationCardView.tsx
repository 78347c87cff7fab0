import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { RoundImage } from '@/components/ui/RoundImage'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { SharePanel } from '@/core/panel/SharePanel'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'
import type { InvitationCardController } from './InvitationCardController'

const hints = [
  '1.发送邀请卡，邀请好友进行听课。',
  '2.点击“发送邀请卡”即可发送给微信好友。',
  '3.长按保存图片，可以发送至朋友圈邀请好友。',
  '4.邀请卡10分钟后将过期失效。',
]

export function InvitationCardView({ lesson, action }: PageProps<InvitationCardController>) {
  const send = () => {
    action('setShare')
    page.showView(<SharePanel />)
  }
  return (
    <View style={styles.page}>
      <NavBar title="邀请卡" left={{ type: 'back' }} />
      <PageScrollView contentContainerStyle={styles.content}>
        <InvitationCard lesson={lesson} />
        <FilledButton title="发送邀请卡" style={styles.button} onPress={send} />
        <Text style={styles.heading}>邀请卡</Text>
        {hints.map((hint) => (
          <Text key={hint} style={styles.hint}>
            {hint}
          </Text>
        ))}
      </PageScrollView>
    </View>
  )
}

const InvitationCard = ({ lesson }: { lesson: Immutable<LiveLesson> }) => (
  <View style={styles.card}>
    <RoundImage image={lesson.get('clientImage')} width={40} />
    <Text style={styles.centered}>主讲人：{lesson.get('clientName')}</Text>
    <View style={styles.lesson}>
      <Text numberOfLines={1} style={styles.title}>
        {lesson.get('title')}
      </Text>
      <Text style={[styles.grey, styles.level]}>{lesson.get('degreeTitle')}</Text>
    </View>
    <Text numberOfLines={2} style={styles.grey}>
      {lesson.get('summary')}
    </Text>
    <Text style={styles.centered}>开课时间：{lesson.get('beginTime')}</Text>
    <View style={styles.code}>
      <ScaleImage image={lesson.get('qrCode')} width={75} scale={1} />
    </View>
    <Text style={styles.grey}>长按识别二维码接受邀请</Text>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { paddingVertical: 20, paddingHorizontal: 25 },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    minHeight: 450,
    padding: 24,
    borderWidth: 6,
    borderColor: '#fff',
    borderRadius: 12,
    backgroundColor: '#FFF1E6',
    boxShadow: '0 3px 14px rgba(0, 0, 0, 0.18)',
  },
  centered: { textAlign: 'center' },
  lesson: { flexDirection: 'row', alignItems: 'baseline', gap: 8, maxWidth: '100%' },
  title: { flexShrink: 1, fontSize: 20, fontWeight: 'bold' },
  level: { flexShrink: 0 },
  grey: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: '#999' },
  code: { padding: 8, backgroundColor: '#fff', boxShadow: '0 1px 6px rgba(0, 0, 0, 0.15)' },
  button: { marginTop: 24, marginBottom: common.margin.defaultMargin },
  heading: { marginVertical: 10, fontSize: 16, fontWeight: 'bold' },
  hint: { lineHeight: 24, color: '#666' },
})
