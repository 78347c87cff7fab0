import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { getCourseLink } from '@/components/content/getCourseLink'
import { ImageGrid } from '@/components/content/ImageGrid'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Faq } from './courseFaq'
import { FaqAnswerHtml } from './FaqAnswerHtml'
import type { FaqController } from './FaqController'
import { NoAnswerYet } from './NoAnswerYet'
import { UsefulButton } from './UsefulButton'

export function FaqView({ faq, action }: PageProps<FaqController>) {
  const answer = faq.get('answerText')
  const pictures = faq.get('images')
  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} />
      <PageScrollView>
        {faq.get('courseName') ? <CourseRow faq={faq} /> : null}
        <BlockWithIcon icon={images.new.question}>
          <Text style={styles.question}>{faq.get('questionText')}</Text>
          {!pictures.isEmpty() && (
            <ImageGrid itemsData={pictures} cellWidth={CONTENT_WIDTH} fullWidthOfTwo singleImageScale="auto" />
          )}
        </BlockWithIcon>
        <View style={styles.gap} />
        <BlockWithIcon icon={images.new.answer}>
          {answer ? <FaqAnswerHtml html={answer} maxWidth={CONTENT_WIDTH} /> : <NoAnswerYet />}
        </BlockWithIcon>
        {answer ? <UsefulButton faq={faq} onPress={() => action('like')} style={styles.useful} /> : null}
      </PageScrollView>
    </View>
  )
}

const CourseRow = ({ faq }: { faq: Faq }) => (
  <Pressable
    style={styles.course}
    onPress={() => page.go(getCourseLink({ educationCourseId: faq.get('educationCourseId') }))}
  >
    <View style={styles.bar} />
    <Text numberOfLines={1} style={styles.courseName}>
      {faq.get('courseName')}
    </Text>
    <SignedImage source={images.common.arrow} style={styles.arrow} contentFit="contain" />
  </Pressable>
)

const BlockWithIcon = ({ icon, children }: { icon: number; children: ReactNode }) => (
  <View style={styles.block}>
    <SignedImage source={icon} style={styles.icon} />
    <View style={styles.content}>{children}</View>
  </View>
)

const CONTENT_WIDTH = rpx(618)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  course: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rpx(16),
    height: rpx(114),
    paddingHorizontal: rpx(36),
    borderBottomWidth: 1 / common.pixelRatio,
    borderColor: colors.grayB,
  },
  bar: { width: rpx(6), height: rpx(32), backgroundColor: colors.accent },
  courseName: { flex: 1, fontSize: rpx(32), fontWeight: 'bold', color: colors.black31 },
  arrow: { width: rpx(30), height: rpx(30) },
  block: { flexDirection: 'row', gap: rpx(22), padding: rpx(36) },
  icon: { width: rpx(38), height: rpx(38), marginTop: rpx(4) },
  content: { width: CONTENT_WIDTH, gap: rpx(20) },
  question: { fontSize: rpx(32), lineHeight: rpx(45), fontWeight: 'bold', color: colors.black31 },
  gap: { height: rpx(20), backgroundColor: common.color.backgroundColor },
  useful: {
    flexDirection: 'column',
    justifyContent: 'center',
    alignSelf: 'center',
    width: rpx(120),
    height: rpx(120),
    marginBottom: rpx(60),
    borderWidth: 1 / common.pixelRatio,
    borderRadius: rpx(60),
    borderColor: colors.grayB,
  },
})
