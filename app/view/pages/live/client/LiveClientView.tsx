import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { RoundImage } from '@/components/ui/RoundImage'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { LiveClientController } from './LiveClientController'
import { NextLesson } from './NextLesson'

export function LiveClientView({ info, loginClientId }: PageProps<LiveClientController>) {
  const client = info.get('client')
  const rows = [
    { title: '消息', icon: pictures.navRemindIcon, link: '/live/client/message', hasDot: info.get('letterNum') > 0 },
    { title: '购买记录', icon: pictures.groupShopIcon, link: '/live/client/history' },
    { title: '我的课程', icon: pictures.ownCourseIcon, link: '/live/client/course' },
  ]
  if (client.get('isTeacher')) {
    rows.unshift({ title: '我的教室', icon: pictures.studyFooterIcon, link: `/live/center/${loginClientId}` })
  }
  return (
    <View style={styles.page}>
      <NavBar title="我的" left={{ type: 'back' }} />
      <PageScrollView contentContainerStyle={styles.content}>
        <RoundImage image={client.get('image')} width={75} />
        <Text numberOfLines={1} style={styles.name}>
          {client.get('name')}
        </Text>
        <NextLesson lesson={info.get('course')} />
        <View style={styles.menu}>
          {rows.map(({ title, icon, link, hasDot }) => (
            <TouchableOpacity key={title} style={styles.row} onPress={() => page.go(link)}>
              <SignedImage source={icon} tintColor="#666" style={styles.icon} />
              <Text>{title}</Text>
              {hasDot && <View accessibilityLabel="未读" style={styles.dot} />}
            </TouchableOpacity>
          ))}
        </View>
        <Text style={styles.foot}>Panquo大学，轻松学会</Text>
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { flexGrow: 1, alignItems: 'center', gap: 12, padding: 20 },
  name: { fontSize: 16 },
  menu: { alignSelf: 'stretch', flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 52 },
  icon: { width: 25, height: 25 },
  dot: { width: 11, height: 11, borderRadius: 5.5, backgroundColor: common.color.themeColor },
  foot: { fontSize: 12, color: '#999' },
})
