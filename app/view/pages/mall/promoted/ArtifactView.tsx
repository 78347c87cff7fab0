import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { FilledButton } from '@/components/ui/FilledButton'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import type { PromotedController } from './promotedControllers'
import { ShareNavBar } from './ShareNavBar'

const CONTENT_WIDTH = common.size.width - 20

export function ArtifactView({ itemData: item }: PageProps<PromotedController>) {
  const link = item.get('link')
  return (
    <View style={styles.page}>
      <ShareNavBar data={item} image={item.get('coverImage')} />
      <HtmlWebView
        scrollEnabled
        html={item.get('description')}
        width={CONTENT_WIDTH}
        autoHeight={false}
        style={styles.details}
      />
      <View style={styles.bar}>
        <FilledButton title="立刻参团" style={styles.button} onPress={() => link && void page.go(link)} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  details: { flex: 1, width: CONTENT_WIDTH, marginLeft: 10 },
  bar: {
    marginTop: 'auto',
    height: 64 + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: { width: 125, height: 35, marginTop: 0, backgroundColor: common.color.themeColor },
})
