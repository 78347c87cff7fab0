import { Pressable, StyleSheet } from 'react-native'
import { highlight } from '@/components/content/highlight'
import { TextWithIcon } from '@/components/content/TextWithIcon'
import type { ListCellProps } from '@/components/ui/ListView'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { decodeXml } from '@/core/util/decodeXml'
import type { Faq } from './courseFaq'
import { NoAnswerYet } from './NoAnswerYet'
import { UsefulButton } from './UsefulButton'

interface FaqCellProps extends ListCellProps<Faq, ((key: RowKey) => void) | undefined> {
  /** Whether to highlight answers that the user hasn't read yet. */
  showReadColor?: boolean
  /** The search keyword to highlight in the text. */
  keyword?: string
}

const UNREAD_ANSWER_STATE = 2
const iconTextProps = { iconSize: rpx(38), lineHeight: rpx(45) }

/**
 * A list cell with a question about a course and the beginning of its answer. `action` is called to mark the answer as
 * useful; without it, there is no button for that.
 */
export function FaqCell({ data, action: like, showReadColor, keyword }: FaqCellProps) {
  const answer = decodeXml(data.get('answerText') ?? '')
  const isNew = showReadColor && data.get('isReadReply') === UNREAD_ANSWER_STATE
  return (
    <Pressable style={[styles.cell, isNew && styles.new]} onPress={() => page.go(data.get('link'))}>
      <TextWithIcon icon={images.new.question} {...iconTextProps} style={[styles.text, styles.question]}>
        {highlight(data.get('questionText'), keyword)}
      </TextWithIcon>
      {answer ? (
        <TextWithIcon icon={images.new.answer} {...iconTextProps} style={styles.text}>
          {highlight(answer, keyword)}
        </TextWithIcon>
      ) : (
        <NoAnswerYet />
      )}
      {answer && like ? <UsefulButton faq={data} onPress={() => like(data.get('key'))} style={styles.useful} /> : null}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  cell: {
    gap: rpx(20),
    paddingVertical: rpx(30),
    paddingHorizontal: rpx(36),
    borderBottomWidth: rpx(2),
    borderBottomColor: '#F5F7F9',
    backgroundColor: '#fff',
  },
  new: { backgroundColor: '#EBF7FF' },
  text: { fontSize: rpx(32), color: colors.black31 },
  question: { fontWeight: 'bold' },
  useful: { alignSelf: 'flex-end' },
})
