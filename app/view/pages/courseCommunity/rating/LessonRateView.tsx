import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { withLoading } from '@/core/page/loading'
import { useDraft } from '@/core/sending/useDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { AskCourseLink } from '../AskCourseLink'
import type { LessonRateController } from './LessonRateController'

export function LessonRateView({ contentId, action }: PageProps<LessonRateController>) {
  const rate = (score: number, text: string) => withLoading(action('rate', score, text))
  return <RateForm contentId={contentId} rate={rate} />
}

const ratingLabels = ['“很差”', '“一般”', '“满意”', '“非常满意”', '“无可挑剔”']
const SATISFIED_SCORE = 3
const INITIAL_RATING = { score: SATISFIED_SCORE, text: '' }

interface RateFormProps {
  /** Id of the course. */
  contentId: string
  /** Resolves to true if the rating was saved. */
  rate(score: number, text: string): Promise<boolean>
}

function RateForm({ contentId, rate }: RateFormProps) {
  const [rating, setRating, draft] = useDraft(`rating ${contentId}`, INITIAL_RATING)
  const { score, text } = rating
  return (
    <View style={styles.page}>
      <NavBar
        title="课程评价"
        left={{ type: 'back' }}
        right={{
          title: '提交',
          style: styles.submit,
          titleStyle: styles.submitTitle,
          onPress: () => draft.send(() => rate(score, text)),
        }}
        style={styles.bar}
      />
      <PageScrollView>
        <View style={styles.card}>
          <Text style={styles.question}>您对课程满意吗？</Text>
          <Text style={styles.word}>{ratingLabels[score - 1]}</Text>
          <View style={styles.stars}>
            {ratingLabels.map((word, index) => (
              <TouchableOpacity
                key={word}
                accessibilityLabel={`${index + 1}星`}
                aria-selected={index < score}
                onPress={() => setRating({ ...rating, score: index + 1 })}
              >
                <SignedImage
                  source={index < score ? pictures.starIcon : pictures.collectIcon}
                  tintColor={index < score ? colors.accent : '#ccc'}
                  style={styles.star}
                />
              </TouchableOpacity>
            ))}
          </View>
          <TextInput
            style={styles.text}
            multiline
            placeholder={
              score < SATISFIED_SCORE
                ? '您对哪里不满意？描述一下问题或建议，帮助我们改进～'
                : '感谢您的支持！写下您对课程或服务的建议，我们将再接再厉！'
            }
            placeholderTextColor={common.color.placeholderTextColor}
            value={text}
            onChangeText={(typed) => setRating({ ...rating, text: typed })}
          />
        </View>
        <AskCourseLink contentId={contentId} />
      </PageScrollView>
    </View>
  )
}

const pageBackgroundColor = common.color.backgroundColor

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: pageBackgroundColor },
  bar: { backgroundColor: pageBackgroundColor },
  submit: { height: 30, marginRight: 15, borderRadius: 15, backgroundColor: colors.accent },
  submitTitle: { fontWeight: 'bold', color: '#fff' },
  card: { alignItems: 'center', margin: rpx(30), padding: rpx(36), borderRadius: rpx(12), backgroundColor: '#fff' },
  question: { fontSize: rpx(34), fontWeight: 'bold' },
  word: {
    width: '100%',
    marginTop: rpx(30),
    paddingTop: rpx(30),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#ddd',
    textAlign: 'center',
    color: colors.accent,
  },
  stars: { flexDirection: 'row', gap: rpx(24), marginVertical: rpx(30) },
  star: { width: rpx(68), height: rpx(68) },
  text: { width: '100%', height: rpx(330), fontSize: rpx(28), lineHeight: rpx(42) },
})
