import { ScrollView, StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { LoadingPage } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import type { MedalController } from './MedalController'

/** What a medal is given for. */
export const MedalView = Views.createClass<MedalController>()({
  render() {
    const { medalData, loading } = this.props
    if (!medalData.get('medalId')) return <LoadingPage {...loading} />
    return (
      <View style={styles.page}>
        <NavBar left={{ type: 'back' }} />
        <ScrollView>
          <HtmlWebView html={medalData.get('description')} width={common.size.width} />
        </ScrollView>
      </View>
    )
  },
})

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: common.color.backgroundColor } })
