import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { page } from '@/core/page/page'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { TextImageInputDialog } from './TextImageInputDialog'

export interface Reply {
  text: string
  image: string
}

interface ReplyInputOptions {
  /** Name under which unsent input is stored as a draft. */
  draft: string
  /** URL of the picture that is selected when the input opens. Only used for replies with a picture. */
  image: string
  /** Sends the reply. Resolves to true if it's sent; otherwise the input stays open. */
  send(reply: Reply): Promise<boolean>
}

const TITLE = '请输入回复内容'

/**
 * Opens an input for a reply to an activity. The kind of activity decides whether users enter a text, a number, or a
 * picture with a text.
 */
export const openReplyInput = (kind: number, { draft, image, send }: ReplyInputOptions) =>
  page.showView(
    kind === Kind.IMAGE_REPLY ? (
      <TextImageInputDialog title={TITLE} draft={draft} image={image} onPress={send} />
    ) : (
      <TextInputPopup
        title={kind === Kind.GUESS_NUMBER ? '请输入的猜一猜数字' : TITLE}
        confirmTitle="确定"
        draftName={draft}
        save={(text) => send({ text, image: '' })}
      />
    ),
  )
