import { Pressable, StyleSheet } from 'react-native'
import { AuthorLine } from '@/components/content/AuthorLine'
import { LikeRewardCommentBar } from '@/components/content/LikeRewardCommentBar'
import type { ListCellProps } from '@/components/ui/ListView'
import type { ActionFunction } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { HtmlContentView } from '../html/HtmlContentView'
import type { Answer } from '../questionTypes'
import type { QuestionController } from './QuestionController'

/**
 * Maximum length of an answer's HTML in the list. Longer answers are cut off, because rendering them would freeze the
 * app. The answer's own screen shows the whole text.
 */
const MAX_HTML_LENGTH = 20_000

interface AnswerCellProps extends ListCellProps<Answer, ActionFunction<QuestionController>> {
  comment(answer: Answer): void
}

export function AnswerCell({ data, action, comment }: AnswerCellProps) {
  const key = data.get('key')
  const visitorState = data.get('visitClient')
  const html = data.get('description') ?? ''
  return (
    <Pressable style={styles.cell} onPress={() => page.go(data.get('link'))}>
      <AuthorLine data={data} />
      <HtmlContentView value={html.slice(0, MAX_HTML_LENGTH)} imageWidth={TEXT_WIDTH} style={styles.text} />
      {html.length > MAX_HTML_LENGTH && <Text style={[styles.text, styles.more]}>查看全文</Text>}
      <LikeRewardCommentBar
        likeNum={data.get('likeNum')}
        rewardNum={data.get('rewardNum')}
        commentNum={data.get('commentNum')}
        isLike={Boolean(visitorState?.get('likeNum'))}
        hasRewarded={Boolean(visitorState?.get('rewardNum'))}
        likeOnPress={() => action('agreeAnswer', key)}
        rewardOnPress={() => action('rewardAnswer', key)}
        commentOnpress={() => comment(data)}
        style={styles.bar}
      />
    </Pressable>
  )
}

/** Left margin of the text, which leaves space for the author's avatar. */
const TEXT_INDENT = 50
const TEXT_WIDTH = common.size.width - 30 - TEXT_INDENT

const styles = StyleSheet.create({
  cell: { marginBottom: 10, paddingHorizontal: 15, paddingTop: 10, backgroundColor: '#fff' },
  text: { marginTop: 7, marginLeft: TEXT_INDENT },
  more: { fontSize: 14, color: common.color.blueColor },
  bar: { width: 240, alignSelf: 'flex-end', borderTopWidth: 0 },
})
