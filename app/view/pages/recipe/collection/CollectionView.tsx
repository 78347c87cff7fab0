import { StyleSheet, View } from 'react-native'
import { AdSlot } from '@/components/content/AdSlot'
import { CollectionCell } from '@/components/content/CollectionCell'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { TextButton } from '@/components/ui/TextButton'
import { analyseModule } from '@/core/errors/analyseModule'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { Collection } from '../recipeTypes'
import type { CollectionController } from './CollectionController'

export function CollectionView({
  collectionData: collection,
  componentData,
  adData,
  action,
}: PageProps<CollectionController>) {
  const configureShare = () => {
    const byline = `${collection.get('title')} By ${collection.get('clientName')}`
    shareSDK.setConfig({
      title: collection.get('shareTitle')?.trim() ? collection.get('shareTitle') : byline,
      desc: byline,
      imgUrl: collection.get('image'),
      contentId: collection.get('contentId'),
    })
  }
  const collect = () => {
    action('collect')
    setLastType(CollectTypes.COLLECTION)
    analyseModule.trackEventWithMap('click_collect', { page: page.getCurrentUrl() })
  }
  return (
    <>
      <NavBar
        left={{ type: 'back' }}
        title={() => <ShareButtons style={styles.share} beforeShare={configureShare} />}
        right={() => (
          <TextButton
            title="收藏"
            highlight={Boolean(collection.getIn(['visitClient', 'collectNum']))}
            highlightTitle="已收藏"
            style={styles.collect}
            onPress={collect}
          />
        )}
      />
      <ListView
        {...getListProps(componentData)}
        cell={CollectionCell}
        renderHeader={() => <Introduction collection={collection} />}
        renderFooter={() => adData && <AdSlot data={adData} width={rpx(690)} style={styles.ad} />}
      />
    </>
  )
}

const Introduction = ({ collection }: { collection: Immutable<Collection> }) => (
  <View style={styles.header}>
    <Text style={styles.title}>{collection.get('title')}</Text>
    <HtmlWebView html={collection.get('introduce')} width={rpx(690)} replaceTagStyle={common.webViewReplaceTagStyle} />
    <View style={styles.origin}>
      <Text numberOfLines={1} style={styles.author}>
        出自: {collection.get('clientName')}
      </Text>
      <Text accessibilityRole="link" style={styles.all} onPress={() => page.go('allRecipeCollection')}>
        查看全部食单
      </Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  share: { flex: 1 },
  collect: { marginRight: rpx(30) },
  header: { padding: rpx(30), backgroundColor: '#fff' },
  title: { marginBottom: rpx(20), fontSize: rpx(44), lineHeight: rpx(62), fontWeight: 'bold', color: colors.black31 },
  origin: { flexDirection: 'row', alignItems: 'center', gap: rpx(30) },
  author: { flex: 1, fontSize: rpx(28), lineHeight: rpx(40), color: '#999' },
  all: { fontSize: rpx(28), lineHeight: rpx(40), color: colors.orangeB },
  ad: { marginVertical: rpx(30), alignSelf: 'center' },
})
