import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { socialApps } from '../binding/socialApps'
import type { CommunityAuthController } from './CommunityAuthController'

export function MergeAccountView({ app, action }: PageProps<CommunityAuthController>) {
  const { color, picture } = socialApps[app]
  return (
    <View style={styles.page}>
      <NavBar title="社交帐号验证" left={{ type: 'back' }} />
      <SignedImage source={picture} style={styles.picture} />
      <Text style={styles.text}>
        该帐号已注册，手机帐号将绑定该帐号，第三方帐号将与手机帐号进行合并，Mulbo，食谱将合并在一起。
      </Text>
      <FilledButton title="确认" style={[styles.button, { backgroundColor: color }]} onPress={() => action('bind')} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  picture: { alignSelf: 'center', width: 130, height: 130, marginTop: 60 },
  text: {
    margin: 30,
    fontSize: 14,
    lineHeight: 22,
    textAlign: 'center',
    color: common.color.lightgrayFontColor,
  },
  button: { alignSelf: 'center', width: common.size.width - 125 },
})
