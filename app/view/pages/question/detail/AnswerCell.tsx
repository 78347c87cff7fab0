import { Pressable, StyleSheet } from 'react-native'
import { AuthorLine } from '@/components/content/AuthorLine'
import { LikeRewardCommentBar } from '@/components/content/LikeRewardCommentBar'
import type { ListCellProps } from '@/components/ui/ListView'
import type { ActionOf } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { isMarked } from '@/core/util/isMarked'
import { HtmlContentView } from '../html/HtmlContentView'
import type { Answer } from '../questionTypes'
import type { QuestionController } from './QuestionController'

interface AnswerCellProps extends ListCellProps<Answer, ActionOf<QuestionController>> {
  comment(answer: Answer): void
}

/** An answer below its question. A tap opens its page. */
export function AnswerCell({ data, action, comment }: AnswerCellProps) {
  const key = data.get('key')
  const visitor = data.get('visitClient')
  return (
    <Pressable style={styles.cell} onPress={() => page.go(data.get('link'))}>
      <AuthorLine data={data} />
      <HtmlContentView value={data.get('description')} imageWidth={WIDTH} style={styles.text} />
      <LikeRewardCommentBar
        likeNum={data.get('likeNum')}
        rewardNum={data.get('rewardNum')}
        commentNum={data.get('commentNum')}
        isLike={isMarked(visitor?.get('likeNum'))}
        hasRewarded={isMarked(visitor?.get('rewardNum'))}
        likeOnPress={() => action('agreeAnswer', key)}
        rewardOnPress={() => action('rewardAnswer', key)}
        commentOnpress={() => comment(data)}
        style={styles.bar}
      />
    </Pressable>
  )
}

/** Beside the avatar of the author. */
const INDENT = 50
const WIDTH = common.size.width - 30 - INDENT

const styles = StyleSheet.create({
  cell: { marginBottom: 10, paddingHorizontal: 15, paddingTop: 10, backgroundColor: '#fff' },
  text: { marginTop: 7, marginLeft: INDENT },
  bar: { width: 240, alignSelf: 'flex-end', borderTopWidth: 0 },
})
