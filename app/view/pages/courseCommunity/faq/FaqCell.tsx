import { Pressable, StyleSheet } from 'react-native'
import { highlight } from '@/components/content/highlight'
import { IconLine } from '@/components/content/IconLine'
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
  /** Marks an answer that the user has not seen. */
  showReadColor?: boolean
  /** What was searched for. */
  keyword?: string
}

const NEW_ANSWER = 2
const line = { iconSize: rpx(38), lineHeight: rpx(45) }

/** A question about a course with the beginning of its answer. `action` marks that as useful. */
export function FaqCell({ data, action: like, showReadColor, keyword }: FaqCellProps) {
  const answer = decodeXml(data.get('answerText') ?? '')
  const isNew = showReadColor && data.get('isReadReply') === NEW_ANSWER
  return (
    <Pressable style={[styles.cell, isNew && styles.new]} onPress={() => page.go(data.get('link'))}>
      <IconLine icon={images.new.question} {...line} style={[styles.text, styles.question]}>
        {highlight(data.get('questionText'), keyword)}
      </IconLine>
      {answer ? (
        <IconLine icon={images.new.answer} {...line} style={styles.text}>
          {highlight(answer, keyword)}
        </IconLine>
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
