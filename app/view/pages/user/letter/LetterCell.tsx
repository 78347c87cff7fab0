import { Pressable, StyleSheet, View } from 'react-native'
import { TextWithIcon } from '@/components/content/TextWithIcon'
import { CheckBox } from '@/components/ui/CheckBox'
import { RoundImage } from '@/components/ui/RoundImage'
import { TitledModal } from '@/components/ui/TitledModal'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import type { SelectableRow } from '@/core/list/SelectableList'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { MessageIcon, type MessageKind } from '../remind/MessageIcon'

/** An official message, or a notification about a course. */
export interface Letter extends SelectableRow {
  title: string
  message: string
  createTime: string
  isRead: boolean
  /** URL that the message opens. If it's empty, a tap shows the full text. */
  link: string
  /** Icon that is shown if there is no `image`. */
  icon: MessageKind
  image?: string
  /** The user's question, if the message is a teacher's answer to it. */
  questionText?: string
}

interface LetterCellProps {
  data: Immutable<Letter>
  /** Called when the user taps the row in edit mode, to select or deselect it. */
  select?(key: RowKey): void
  onPress?(link: string): void
}

export function LetterCell({ data, select, onPress }: LetterCellProps) {
  const isEdited = data.get('isEdited')
  const open = () => {
    const link = data.get('link')
    if (link) page.go(link)
    else showFullText(data)
    onPress?.(link)
  }
  return (
    <Pressable
      style={[styles.cell, !data.get('isRead') && styles.unread]}
      onPress={() => (isEdited ? select?.(data.get('key')) : open())}
    >
      {data.get('questionText') ? <CourseAnswerContent letter={data} /> : <LetterContent letter={data} />}
      {isEdited && <CheckBox isChecked={Boolean(data.get('isSelected'))} />}
    </Pressable>
  )
}

const showFullText = (letter: Immutable<Letter>) =>
  page.showView(
    <TitledModal title={letter.get('title')}>
      <Text selectable style={styles.fullText}>
        {letter.get('message')}
      </Text>
    </TitledModal>,
  )

interface LetterContentProps {
  letter: Immutable<Letter>
}

const LetterContent = ({ letter }: LetterContentProps) => (
  <>
    {letter.get('image') ? (
      <ScaleImage image={letter.get('image')} width={rpx(90)} scale={1} style={styles.image} />
    ) : (
      <MessageIcon kind={letter.get('icon')} />
    )}
    <View style={styles.content}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.title}>
          {letter.get('title')}
        </Text>
        <Text style={styles.time}>{getInterval(letter.get('createTime'))}</Text>
      </View>
      <Text numberOfLines={3} style={styles.text}>
        {letter.get('message')}
      </Text>
    </View>
  </>
)

const CourseAnswerContent = ({ letter }: LetterContentProps) => (
  <>
    <RoundImage image={letter.get('image')} width={rpx(90)} />
    <View style={styles.content}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.teacher}>
          {letter.get('title')}
        </Text>
        <Text style={styles.phrase}>回复了你的提问</Text>
      </View>
      <Text style={styles.time}>{getInterval(letter.get('createTime'))}</Text>
      <Text numberOfLines={2} style={styles.text}>
        {letter.get('message')}
      </Text>
      <View style={styles.question}>
        <TextWithIcon icon={images.new.question} iconSize={rpx(38)} lineHeight={rpx(42)} style={styles.questionText}>
          {letter.get('questionText')}
        </TextWithIcon>
      </View>
    </View>
  </>
)

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rpx(24),
    padding: rpx(30),
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
    backgroundColor: '#fff',
  },
  unread: { backgroundColor: '#EBF7FF' },
  image: { borderRadius: rpx(8) },
  content: { flex: 1, gap: rpx(10) },
  line: { flexDirection: 'row', alignItems: 'center', gap: rpx(10) },
  title: { flex: 1, fontSize: rpx(30), fontWeight: 'bold', color: colors.black31 },
  teacher: { flexShrink: 1, fontSize: rpx(28), fontWeight: 'bold', color: colors.black31 },
  phrase: { flexShrink: 0, fontSize: rpx(28), color: colors.black31 },
  time: { fontSize: rpx(22), color: '#999' },
  text: { fontSize: rpx(28), lineHeight: rpx(42), color: '#666' },
  question: { padding: rpx(20), borderRadius: rpx(8), backgroundColor: '#F5F7F9' },
  questionText: { fontSize: rpx(26), color: '#666' },
  fullText: { paddingHorizontal: 20, fontSize: 15, lineHeight: 24, color: colors.black31 },
})
