import { AlertView } from '@/core/dialog/AlertView'
import { page } from '@/core/page/page'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { TextImageInputDialog } from './TextImageInputDialog'

export interface Reply {
  text: string
  image: string
}

/** Asks for what a kind of activity is joined with, beginning with the draft. Gives nothing when the user gives up. */
export const askReply = (kind: number, draft: Reply) =>
  new Promise<Reply | undefined>((resolve) => {
    const giveUp = () => resolve(undefined)
    page.showView(
      kind === Kind.IMAGE_REPLY ? (
        <TextImageInputDialog title="请输入回复内容" draft={draft} onPress={resolve} onHide={giveUp} />
      ) : (
        <AlertView
          mode="prompt"
          title={kind === Kind.GUESS_NUMBER ? '请输入的猜一猜数字' : '请输入回复内容'}
          defaultValue={draft.text}
          buttons={[{ text: '取消' }, { text: '确定', onPress: (text) => resolve({ text, image: '' }) }]}
          onHide={giveUp}
        />
      ),
    )
  })
