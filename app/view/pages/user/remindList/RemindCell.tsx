/*
 * Renders one notification with its sender, wording, quoted content and response buttons.
 * `getNotificationTexts` decides the wording; the cell shows `phrase` and `text` itself and hands
 * the rest to the quote box. A tap on the cell opens the content, while the buttons report a name
 * and the row's key through `action`, leaving the work to the page's controller. Nothing is stored
 * here, so a changed count or thank state appears once the list passes new data.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { CountButton } from '@/components/content/CountButton'
import { EmojiText } from '@/components/content/EmojiText'
import { TextWithIcon } from '@/components/content/TextWithIcon'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { ContentType } from '@/core/router/getPageType'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { getNotificationTexts } from './getNotificationTexts'
import { type Remind, RemindType } from './remindTypes'

/** Called when the user taps a button, with the name of the button and the key of its row. */
type RemindActionHandler = (name: 'comment' | 'reward' | 'like' | 'thank', key: RowKey) => unknown

type RemindCellProps = ListCellProps<Immutable<Remind>, RemindActionHandler>

/** A notification: what another user has done, e.g. commented on a recipe, and buttons to respond. */
export function RemindCell({ data, action }: RemindCellProps) {
  // The helpers below read plain properties, so the immutable row is converted once here.
  const remind = data.toJS() as Remind
  const { sendClientId, sendClientName, sendClientImage, rootContent, rootLink } = remind
  // All that is left after `phrase` and `text` becomes the props of `QuotedContent`, so a field
  // added to the texts reaches it without a change here.
  const { phrase, text, ...quote } = getNotificationTexts(remind)
  // A notification without a `rootLink` can still be tapped but goes nowhere. The unread style
  // comes second in the array so that its background wins over the white of the cell.
  return (
    <Pressable style={[styles.cell, !remind.isRead && styles.unread]} onPress={() => rootLink && page.go(rootLink)}>
      <View style={styles.header}>
        <Avatar clientId={sendClientId} name={sendClientName} image={sendClientImage} width={rpx(80)} />
        <View style={styles.event}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {sendClientName}
            </Text>
            <Text style={styles.phrase}>{phrase}</Text>
          </View>
          <Text style={styles.time}>{getInterval(remind.createTime)}</Text>
        </View>
        {rootContent?.coverImage && (
          <ScaleImage image={rootContent.coverImage} width={rpx(90)} scale={1} style={styles.cover} />
        )}
      </View>
      {text && <EmojiText value={text} style={styles.text} />}
      <QuotedContent {...quote} />
      {remind.ownReply && (
        <Text style={styles.text}>
          我的回复：
          <EmojiText value={remind.ownReply} />
        </Text>
      )}
      <ResponseButtons remind={remind} action={action} />
    </Pressable>
  )
}

/**
 * Derived from the return type, so the props stay in step with the spread in `RemindCell`.
 */
type QuotedContentProps = Omit<ReturnType<typeof getNotificationTexts>, 'phrase' | 'text'>

/** The question, the answer or the user's own comment that the notification refers to. */
function QuotedContent({ question, questionLines = 3, ownComment }: QuotedContentProps) {
  // Without this, a notification with nothing to quote, such as a reward for a recipe, would show
  // an empty grey box.
  if (!question && !ownComment) return null
  // The question precedes the user's comment, giving the context first. Its line limit varies: 3
  // when `questionLines` is absent, 1 for answers and for replies under an answer.
  return (
    <View style={styles.quote}>
      {question && (
        <TextWithIcon
          icon={images.new.question}
          iconSize={rpx(38)}
          lineHeight={QUOTE_LINE_HEIGHT}
          numberOfLines={questionLines}
          style={styles.quoted}
        >
          {question}
        </TextWithIcon>
      )}
      {ownComment && (
        <Text numberOfLines={3} style={[styles.quoted, styles.ownComment]}>
          我的评论：
          <EmojiText value={ownComment} />
        </Text>
      )}
    </View>
  )
}

/**
 * Chooses the buttons by type of notification: thanks for a reward, like, reward and reply for an
 * answer, reply alone for a comment, and none otherwise.
 */
function ResponseButtons({ remind, action }: { remind: Remind; action: RemindActionHandler }) {
  const { key, remindType, rootContent, visitClient, likeNum, rewardNum, isThank } = remind
  // `isThank` may be a number or missing, e.g. 1 once thanked, while the button needs a boolean.
  const isThanked = Boolean(isThank)
  const isAnswer = remindType === RemindType.ANSWER
  const isRecipeOrDish = rootContent?.type === ContentType.RECIPE || rootContent?.type === ContentType.DISH
  // Only rewards for a recipe or a dish can be thanked for. One for a question gets no button at
  // all.
  const isThankable = remindType === RemindType.REWARD && isRecipeOrDish
  // Past this point the notification is thankable, an answer or a comment. The reply button below
  // relies on that when it tests only `!isThankable`.
  if (!isAnswer && !isThankable && remindType !== RemindType.COMMENT) return null
  // The number on a button is the total, but its active look depends on the counts in
  // `visitClient`. So `likeNum` 3 without a `visitClient` shows "3" with the inactive icon. A
  // total of 0 or none shows the label instead.
  return (
    <View style={styles.buttons}>
      {isThankable && (
        <CountButton
          icon={isThanked ? pictures.starRewardActiveIcon : pictures.starRewardIcon}
          text={isThanked ? '已答谢' : '答谢'}
          isActive={isThanked}
          onPress={() => action('thank', key)}
        />
      )}
      {isAnswer && (
        <>
          <CountButton
            icon={visitClient?.likeNum ? images.new.likeActive : images.new.like}
            text={likeNum || '点赞'}
            isActive={Boolean(visitClient?.likeNum)}
            onPress={() => action('like', key)}
          />
          <CountButton
            icon={visitClient?.rewardNum ? images.new.rewardActive : images.new.reward}
            text={rewardNum || '打赏'}
            isActive={Boolean(visitClient?.rewardNum)}
            onPress={() => action('reward', key)}
          />
        </>
      )}
      {!isThankable && <CountButton icon={images.new.comment} text="回复" onPress={() => action('comment', key)} />}
    </View>
  )
}

/**
 * Shared by the question and the user's comment so that their lines are equally high. It has to
 * stay above `styles`, which reads it as soon as the module loads; the components read it only
 * when they render.
 */
const QUOTE_LINE_HEIGHT = rpx(42)

/**
 * `name` may shrink and `phrase` may not, so a long sender name is cut off before the description
 * of the event is.
 */
const styles = StyleSheet.create({
  cell: {
    gap: rpx(20),
    padding: rpx(30),
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
    backgroundColor: '#fff',
  },
  unread: { backgroundColor: '#EBF7FF' },
  header: { flexDirection: 'row', alignItems: 'center', gap: rpx(20) },
  event: { flex: 1, gap: rpx(6) },
  line: { flexDirection: 'row' },
  name: { flexShrink: 1, marginRight: rpx(10), fontSize: rpx(28), fontWeight: 'bold', color: colors.black31 },
  phrase: { flexShrink: 0, fontSize: rpx(28), color: colors.black31 },
  time: { fontSize: rpx(22), color: '#999' },
  cover: { borderRadius: rpx(8) },
  text: { fontSize: rpx(30), lineHeight: rpx(46), color: colors.black31 },
  quote: { gap: rpx(8), padding: rpx(20), borderRadius: rpx(8), backgroundColor: '#F5F7F9' },
  quoted: { fontSize: rpx(26), color: '#666' },
  ownComment: { lineHeight: QUOTE_LINE_HEIGHT },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: rpx(50) },
})
