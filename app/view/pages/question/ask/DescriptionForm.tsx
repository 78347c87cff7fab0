import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AnswerSearchCell } from '@/components/content/AnswerSearchCell'
import { useIsTyping } from '@/components/ui/KeyboardSpacer'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { useSubmitPost } from '@/components/ui/useSubmitPost'
import type { ActionFunction } from '@/core/framework/Views'
import { useDraft } from '@/core/sending/useDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { confirmAndPublish } from '../confirmAndPublish'
import { getDescriptionDraftName } from '../getQuestionDraftName'
import { createTextBlock, type EditorBlocks, isPicture, toHtml } from './blocks'
import { QuestionBlockEditor } from './QuestionBlockEditor'
import type { QuestionDescriptionController } from './QuestionDescriptionController'

type DescriptionFormProps = ReturnType<QuestionDescriptionController['render']> & {
  action: ActionFunction<QuestionDescriptionController>
}

const EMPTY_DESCRIPTION: EditorBlocks = [createTextBlock()]

const PUBLISH_CONFIRMATION_TEXTS = {
  text: '为维护“问答板块”的良好秩序，\n请确定您提交的问题与烘焙有关的哦！',
  warning: '如发表与烘焙无关问题，可能面临系统封号风险',
}

/**
 * Form for the description of a question. Lists similar questions while the description is empty and the keyboard is
 * closed.
 */
export function DescriptionForm({ answerData, titleDraftName, action }: DescriptionFormProps) {
  const [, , titleDraft] = useDraft(titleDraftName, '')
  const [blocks, setBlocks, draft] = useDraft(getDescriptionDraftName(titleDraftName), EMPTY_DESCRIPTION)
  const [isFocused, setFocused] = useState(false)
  const isTyping = useIsTyping(isFocused)
  const hasContent = blocks.some((block) => isPicture(block) || block.text)
  const publish = () => titleDraft.send(() => draft.send(() => action('submit', toHtml(blocks))))
  const post = useSubmitPost({ pictures: blocks.filter(isPicture), send: publish })
  const similarQuestions = !isTyping && !hasContent && answerData?.get('data').isEmpty() === false && answerData
  return (
    <View style={styles.page}>
      <NavBar
        left={{ type: 'back' }}
        right={{
          title: '发布',
          titleStyle: styles.publish,
          onPress: () => confirmAndPublish(PUBLISH_CONFIRMATION_TEXTS, post),
        }}
      />
      <QuestionBlockEditor
        blocks={blocks}
        onChange={setBlocks}
        placeholder="填写问题相关描述信息（选填）"
        onFocusChange={setFocused}
      >
        {similarQuestions && (
          <View style={styles.similar}>
            <Text style={styles.heading}>相似问题</Text>
            <ListView {...getListProps(similarQuestions)} cell={AnswerSearchCell} onTop={undefined} />
          </View>
        )}
      </QuestionBlockEditor>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  publish: { color: colors.orangeA },
  similar: { flexShrink: 1, height: common.size.height - 200 },
  heading: { fontSize: 16, textAlign: 'center', color: colors.orangeA },
})
