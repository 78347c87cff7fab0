import { Image } from 'expo-image'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import type { SessionClient } from '@/core/session/loginClientModel'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { page } from './page'

const openProfile = (client: SessionClient) => page.navigate(`/self/${client.get('clientId')}?isHome=true`)

/** Opens the user's profile. Guests log in first: their profile opens when the app has returned from the login page. */
const openProfileOrLogin = () =>
  page.checkLogin(openProfile, false, undefined, () => page.checkLogin(openProfile, true))

const tabs = [
  { title: '首页', icon: pictures.tabbarHome, active: pictures.tabbarHomeActive, open: () => page.navigate('index') },
  {
    title: '视频学堂',
    icon: pictures.studyFooterIcon,
    active: pictures.studyFooterActiveIcon,
    open: () => page.navigate('live'),
  },
  { title: '烘焙圈', icon: pictures.tabbarShow, active: pictures.tabbarShowActive, open: () => page.navigate('show') },
  { title: '我', icon: pictures.tabbarMe, active: pictures.tabbarMeActive, open: openProfileOrLogin },
]

export function Footer({ selectedIndex }: { selectedIndex: number }) {
  return (
    <View style={styles.bar}>
      {tabs.map(({ title, icon, active, open }, index) => (
        <TouchableOpacity key={title} style={styles.item} onPress={open} accessibilityRole="tab">
          <Image
            source={index === selectedIndex ? active : icon}
            style={styles.icon}
            tintColor={index === selectedIndex ? '#FC578B' : '#999'}
          />
          <Text style={[styles.title, index === selectedIndex && styles.selected]}>{title}</Text>
        </TouchableOpacity>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: 49 + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    backgroundColor: '#fff',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#d8d8d8',
  },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 25, height: 25 },
  title: { fontSize: 11, color: '#999' },
  selected: { color: '#313131' },
})
