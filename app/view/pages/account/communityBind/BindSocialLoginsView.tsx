import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { socialApps } from '../binding/socialApps'
import type { CommunityBindController } from './CommunityBindController'

export function BindSocialLoginsView({ action }: PageProps<CommunityBindController>) {
  const skip = { title: '跳过', titleStyle: styles.skip, onPress: () => void page.back() }
  return (
    <View style={styles.page}>
      <NavBar title="绑定社交帐号" right={skip} />
      <PageScrollView contentContainerStyle={styles.content}>
        {(['wx', 'qq'] as const).map((app) => {
          const { name, color, picture } = socialApps[app]
          return (
            <View key={app} style={styles.offer}>
              <SignedImage source={picture} style={styles.picture} />
              <FilledButton
                title={`绑定${name}`}
                style={[styles.button, { backgroundColor: color }]}
                onPress={() => action('bind', app)}
              />
            </View>
          )
        })}
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  skip: { color: colors.orangeB },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  offer: { alignItems: 'center', marginVertical: 30 },
  picture: { width: 130, height: 130 },
  button: { width: 250, marginTop: 20 },
})
