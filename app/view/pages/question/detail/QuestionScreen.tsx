import { StyleSheet } from 'react-native'
import { CommentInputModal } from '@/components/content/CommentInputModal'
import { getCommentDraftName } from '@/components/content/writeComment'
import { getListProps, ListView } from '@/components/ui/ListView'
import { TextButton } from '@/components/ui/TextButton'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { Answer } from '../questionTypes'
import { ShareNavBar } from '../ShareNavBar'
import { AnswerCell } from './AnswerCell'
import { InviteOrAnswerBar } from './InviteOrAnswerBar'
import { QuestionContent } from './QuestionContent'
import type { QuestionController } from './QuestionController'

type QuestionPageProps = PageProps<QuestionController>

export function QuestionScreen(props: QuestionPageProps) {
  const { questionData, answersData, commentedAnswerId, shareLink, reasons, action } = props
  const comment = useStableCallback((answer: Answer) => {
    if (answer.get('commentNum')) page.go(answer.get('link'))
    else page.checkLogin(() => action('setComment', answer))
  })
  const isCollected = Boolean(questionData.get('visitClient')?.get('collectNum'))
  return (
    <>
      <ShareNavBar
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
        {...getListProps(answersData)}
        renderHeader={() => (
          <QuestionContent
            question={questionData}
            answerNum={answersData.get('count') || (questionData.get('answerNum') ?? 0)}
          />
        )}
        cell={AnswerCell}
        cellProps={{ comment }}
        action={action}
        onTop={() => action('refresh')}
      />
      <InviteOrAnswerBar questionId={questionData.get('contentId')} />
      <CommentInputModal
        visible={Boolean(commentedAnswerId)}
        title="回复"
        draftName={getCommentDraftName(commentedAnswerId)}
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
