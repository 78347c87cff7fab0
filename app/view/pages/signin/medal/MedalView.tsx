import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import type { MedalController } from './MedalController'

/** Page that explains what a medal is given for. */
export function MedalView({ medalData }: PageProps<MedalController>) {
  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} />
      <PageScrollView>
        <HtmlWebView html={medalData.get('description')} width={common.size.width} />
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: common.color.backgroundColor } })
