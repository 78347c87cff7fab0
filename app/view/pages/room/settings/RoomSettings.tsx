import type { ReactNode } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { EducationCourseIsForbidEnum } from '@/components/content/educationCodes'
import { FollowButton } from '@/components/content/FollowButton'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { RoundImage } from '@/components/ui/RoundImage'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { liveShareTargets, shareLesson } from '../header/LiveShareSheet'
import type { LiveRoomEditController } from './LiveRoomEditController'
import { ShareSettingsPopup } from './ShareSettingsPopup'

export const SETTINGS_TITLE = '设置'

export function RoomSettings({ lesson, educationCourseId, loginClientId, action }: PageProps<LiveRoomEditController>) {
  const isMuted = lesson.get('isForbid') === EducationCourseIsForbidEnum.BANNED
  const openShareSettings = () =>
    page.showView(<ShareSettingsPopup lesson={lesson} save={(tag) => action('finishShareTag', tag)} />)
  const introduction = {
    title: '课程介绍',
    icon: pictures.linkedRecipeIcon,
    press: () => page.go(`/live/lesson/${educationCourseId}`),
  }
  const operations = lesson.getIn(['courseClient', 'isAdmin'])
    ? [
        {
          title: '禁言模式',
          icon: pictures.microphoneIcon,
          color: isMuted ? common.color.themeColor : undefined,
          press: () => action('gag'),
        },
        { title: '结束课程', icon: pictures.pauseIcon, press: () => action('finishPlay') },
        introduction,
        { title: '分享设置', icon: images.navigation.config, press: openShareSettings },
      ]
    : [introduction]

  return (
    <View style={styles.page}>
      <NavBar title={SETTINGS_TITLE} left={{ type: 'back' }} />
      <PageScrollView>
        <TeacherCard lesson={lesson} loginClientId={loginClientId} follow={() => action('follow')} />
        <Section title="指导成员">
          {lesson.get('members').map((member) => (
            <View key={member.get('clientId')} style={styles.tile}>
              <ScaleImage image={member.get('image')} width={TILE_WIDTH} scale={1} style={styles.portrait} />
              <Text numberOfLines={1} style={styles.name}>
                {member.get('name')}
              </Text>
              <Text style={styles.grey}>{member.get('unionId') === 1 ? '主讲老师' : '直播成员'}</Text>
            </View>
          ))}
        </Section>
        <Section title="操作">
          {operations.map((operation) => (
            <Tile key={operation.title} {...operation} />
          ))}
        </Section>
        <Section title="分享课程">
          {liveShareTargets.map(({ title, icon, platform }) => (
            <Tile
              key={platform}
              title={title}
              icon={icon}
              press={() => shareLesson(lesson, educationCourseId, platform)}
            />
          ))}
        </Section>
      </PageScrollView>
    </View>
  )
}

interface TeacherCardProps extends Pick<PageProps<LiveRoomEditController>, 'lesson' | 'loginClientId'> {
  follow(): unknown
}

function TeacherCard({ lesson, loginClientId, follow }: TeacherCardProps) {
  const isUser = lesson.get('clientId') === loginClientId
  const Row = isUser ? TouchableOpacity : View
  return (
    <Row style={styles.teacher} {...(isUser && { onPress: () => page.go(`/live/center/${loginClientId}`) })}>
      <RoundImage image={lesson.get('clientImage')} width={50} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.classroom}>
          {lesson.get('clientName')}的教室
        </Text>
        <View style={styles.count}>
          <SignedImage source={pictures.tabbarMe} tintColor="#999" style={styles.small} />
          <Text style={styles.grey}>：{lesson.get('buyNum')}人</Text>
        </View>
      </View>
      {isUser ? (
        <SignedImage source={images.common.arrow} style={styles.arrow} />
      ) : (
        <FollowButton clientId={lesson.get('clientId')} isFollow={lesson.get('isFollow')} onPress={follow} />
      )}
    </Row>
  )
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.tiles}>{children}</View>
  </View>
)

interface TileProps {
  title: string
  icon: number
  color?: string
  press(): unknown
}

const Tile = ({ title, icon, color = '#666', press }: TileProps) => (
  <TouchableOpacity style={styles.tile} onPress={press}>
    <SignedImage source={icon} tintColor={color} style={styles.icon} />
    <Text style={[styles.name, { color }]}>{title}</Text>
  </TouchableOpacity>
)

/** Four tiles fit into a row. */
const TILE_WIDTH = (common.size.width - 80) / 4

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  teacher: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 15, backgroundColor: '#fff' },
  words: { flex: 1, gap: 6 },
  classroom: { fontSize: 16, fontWeight: 'bold' },
  count: { flexDirection: 'row', alignItems: 'center' },
  small: { width: 14, height: 14 },
  arrow: { width: 25, height: 25 },
  section: { marginTop: 10, paddingBottom: 15, backgroundColor: '#fff' },
  title: { padding: 12, fontWeight: 'bold' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 15 },
  tile: { width: TILE_WIDTH, marginHorizontal: 10, alignItems: 'center', gap: 6 },
  portrait: { borderRadius: 6 },
  name: { fontSize: 12 },
  grey: { fontSize: 11, color: '#999' },
  icon: { width: 30, height: 30 },
})
