import { StyleSheet } from 'react-native'
import { CommentInputModal } from '@/components/content/CommentInputModal'
import { commentDraft } from '@/components/content/writeComment'
import { ListView, listProps } from '@/components/ui/ListView'
import { TextButton } from '@/components/ui/TextButton'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { isMarked } from '@/core/util/isMarked'
import { useStable } from '@/core/util/useStable'
import type { Answer } from '../questionTypes'
import { ShareBar } from '../ShareBar'
import { AnswerBar } from './AnswerBar'
import { AnswerCell } from './AnswerCell'
import type { QuestionController } from './QuestionController'
import { QuestionText } from './QuestionText'

type QuestionPageProps = PageProps<QuestionController>

/** A loaded question above its answers. */
export function QuestionScreen(props: QuestionPageProps) {
  const { questionData, answersData, commentedId, shareLink, reasons, action } = props
  const comment = useStable((answer: Answer) => {
    if (Number(answer.get('commentNum'))) page.go(answer.get('link'))
    else page.checkLogin(() => action('setComment', answer))
  })
  const isCollected = isMarked(questionData.get('visitClient')?.get('collectNum'))
  return (
    <>
      <ShareBar
        content={questionData}
        link={shareLink}
        reasons={reasons}
        report={(clientId, reason) => action('report', clientId, reason)}
        right={() => (
          <TextButton
            title="收藏"
            highlight={isCollected}
            highlightTitle="已收藏"
            style={styles.collect}
            titleStyle={styles.collectTitle}
            onPress={() => action('fetchClickCollect')}
          />
        )}
      />
      <ListView
        {...listProps(answersData)}
        renderHeader={() => (
          <QuestionText
            question={questionData}
            answerNum={answersData.get('count') || (questionData.get('answerNum') ?? 0)}
          />
        )}
        cell={AnswerCell}
        cellProps={{ comment }}
        action={action}
        onTop={() => action('refresh')}
      />
      <AnswerBar questionId={questionData.get('contentId')} />
      <CommentInputModal
        visible={Boolean(commentedId)}
        title="回复"
        unsent={{ draft: commentDraft(commentedId) }}
        placeholder="请输入评论"
        confirm={(text) => action('sendComment', text)}
        cancel={() => action('setComment')}
      />
    </>
  )
}

const styles = StyleSheet.create({
  collect: { width: 70, height: 30, borderRadius: 15, marginRight: 15 },
  collectTitle: { fontSize: 14 },
})
