import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { usePageNavigation } from '@/core/page/usePageNavigation'
import { withQuery } from '@/core/router/url'
import { drafts, useDraft } from '@/core/sending/useDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import { autoGrowStyle } from '@/platform/autoGrowStyle'
import { getDescriptionDraftName, getQuestionDraftName } from '../getQuestionDraftName'

/** Screen for the first step of asking a question: the title. */
export function QuestionTitleView() {
  const { go, back, getParam } = usePageNavigation()
  const subject = {
    recipeContentId: getParam('recipeContentId') ?? '',
    contentRecipeStepId: getParam('contentRecipeStepId') ?? '',
  }
  const draftName = getQuestionDraftName(subject.recipeContentId, subject.contentRecipeStepId)
  const [text, setText, draft] = useDraft(draftName, '')
  const title = text.trim()

  const discard = () => {
    draft.discard()
    // Otherwise, the next question would get this description.
    drafts.discard(getDescriptionDraftName(draftName))
    back()
  }
  const openNextStep = () => {
    if (!title) return
    go(withQuery(`/question/description/${encodeURIComponent(title)}`, subject))
  }

  return (
    <View style={styles.page}>
      <NavBar
        left={{ title: '取消', titleStyle: styles.button, onPress: discard }}
        right={{ title: '下一步', titleStyle: [styles.button, !title && styles.inactive], onPress: openNextStep }}
      />
      <TextInput
        style={styles.input}
        multiline
        autoFocus
        placeholder="请提出与烘焙相关的问题，否则将被删除"
        placeholderTextColor="#999"
        value={text}
        onChangeText={setText}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  button: { color: colors.orangeA },
  inactive: { opacity: 0.5 },
  input: {
    ...autoGrowStyle,
    flexShrink: 1,
    marginHorizontal: 15,
    paddingVertical: 0,
    fontSize: 16,
    lineHeight: 40,
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: '#d8d8d8',
    color: colors.black31,
  },
})
