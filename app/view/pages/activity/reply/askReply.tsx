import { TextInputPopup } from '@/components/ui/TextInputPopup'
import { page } from '@/core/page/page'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { TextImageInputDialog } from './TextImageInputDialog'

export interface Reply {
  text: string
  image: string
}

interface Asking {
  /** The name of what is typed and not sent yet. */
  draft: string
  /** The picture that a reply begins with. */
  image: string
  /** Gives whether the reply is sent. Until then the question stays open. */
  send(reply: Reply): Promise<boolean>
}

const TITLE = '请输入回复内容'

/** Asks for what a kind of activity is joined with. */
export const askReply = (kind: number, { draft, image, send }: Asking) =>
  page.showView(
    kind === Kind.IMAGE_REPLY ? (
      <TextImageInputDialog title={TITLE} draft={draft} image={image} onPress={send} />
    ) : (
      <TextInputPopup
        title={kind === Kind.GUESS_NUMBER ? '请输入的猜一猜数字' : TITLE}
        confirmTitle="确定"
        unsent={{ draft }}
        save={(text) => send({ text, image: '' })}
      />
    ),
  )
