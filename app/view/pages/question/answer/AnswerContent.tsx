import { StyleSheet, View } from 'react-native'
import { AuthorLine } from '@/components/content/AuthorLine'
import { FollowButton } from '@/components/content/FollowButton'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { HtmlContentView } from '../html/HtmlContentView'
import type { Answer } from '../questionTypes'

interface AnswerContentProps {
  answer: Answer
  follow(): void
}

export function AnswerContent({ answer, follow }: AnswerContentProps) {
  const questionId = answer.get('questionContentId')
  const openQuestion = questionId
    ? () => page.go(withQuery(`/question/${questionId}`, { clientId: answer.get('clientId') }))
    : undefined
  return (
    <View style={styles.box}>
      <Text accessibilityRole="link" style={styles.question} onPress={openQuestion}>
        {answer.get('coverTitle')}
      </Text>
      <AuthorLine data={answer}>
        <FollowButton
          type="solid"
          clientId={answer.get('clientId')}
          isFollow={answer.get('isFollow')}
          onPress={() => page.checkLogin(follow)}
        />
      </AuthorLine>
      <HtmlContentView value={answer.get('description')} imageWidth={CONTENT_WIDTH} style={styles.text} />
    </View>
  )
}

const CONTENT_WIDTH = common.size.width - rpx(60)

const styles = StyleSheet.create({
  box: {
    padding: rpx(30),
    borderBottomWidth: rpx(16),
    borderBottomColor: common.color.backgroundColor,
    backgroundColor: '#fff',
  },
  question: {
    marginBottom: rpx(30),
    fontSize: rpx(34),
    lineHeight: rpx(50),
    fontWeight: 'bold',
    textDecorationLine: 'underline',
    color: colors.black31,
  },
  text: { marginTop: rpx(20) },
})
