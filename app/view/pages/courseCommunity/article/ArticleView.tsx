import { StyleSheet, View } from 'react-native'
import { AdSection } from '@/components/content/AdSection'
import { CourseSection } from '@/components/content/CourseSection'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { PreviewImage } from '@/components/content/PreviewImage'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { TextButton } from '@/components/ui/TextButton'
import type { PageProps } from '@/core/framework/Views'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { ArticleController } from './ArticleController'

export function ArticleView({ articleData: article, recommendCourse, adData, action }: PageProps<ArticleController>) {
  const cover = article.get('coverImage')
  const author = article.get('clientName')
  const configureShare = () =>
    shareSDK.setConfig({
      title: article.get('title'),
      desc: article.get('coverSummary'),
      imgUrl: article.get('image'),
      contentId: article.get('contentId'),
    })
  return (
    <View style={styles.page}>
      <NavBar
        left={{ type: 'back' }}
        title={() => <ShareButtons beforeShare={configureShare} style={styles.share} />}
        right={() => (
          <TextButton
            title="收藏"
            highlight={Boolean(article.get('visitClient')?.get('collectNum'))}
            highlightTitle="已收藏"
            style={styles.collect}
            titleStyle={styles.collectTitle}
            onPress={() => action('collect')}
          />
        )}
      />
      <PageScrollView showsVerticalScrollIndicator={false}>
        {cover ? <PreviewImage image={cover} width={common.size.width} /> : null}
        <Text style={styles.title}>{article.get('coverTitle')}</Text>
        <Text style={styles.info}>
          {author ? `文／${author}  ` : ''}
          {article.get('createTime')?.slice(0, 'yyyy-MM-dd'.length)}
        </Text>
        <HtmlWebView
          html={article.get('content')}
          width={rpx(690)}
          replaceTagStyle={common.webViewReplaceTagStyle}
          style={styles.text}
        />
        <CourseSection courses={recommendCourse} />
        <AdSection data={adData} />
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  share: { flex: 1 },
  collect: { width: 70, height: 30, borderRadius: 15, marginRight: 15 },
  collectTitle: { fontSize: 14 },
  title: {
    marginTop: rpx(36),
    marginHorizontal: rpx(30),
    fontSize: rpx(44),
    lineHeight: rpx(62),
    fontWeight: 'bold',
    color: colors.black31,
  },
  info: { marginTop: rpx(16), marginBottom: rpx(30), marginHorizontal: rpx(30), fontSize: rpx(26), color: '#999' },
  text: { marginLeft: rpx(30) },
})
