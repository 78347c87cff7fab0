import { AlertView } from '@/core/dialog/AlertView'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'

interface PublishConfirmationTexts {
  /** What the community expects of a question or an answer, e.g. that it's about baking. */
  text: string
  /** What happens to users who break these rules. */
  warning: string
}

/**
 * Shows the rules and asks the user to confirm before a question or an answer is published. Resolves when `publish` has
 * finished, or when the user cancels.
 */
export const confirmAndPublish = ({ text, warning }: PublishConfirmationTexts, publish: () => unknown) =>
  new Promise<unknown>((resolve) => {
    page.showView(
      <AlertView
        title="是否发布"
        coverImage={pictures.emptyList}
        detailText={text}
        detailStyle={{ fontSize: 12 }}
        text={warning}
        textStyle={{ fontSize: 10, color: '#999' }}
        buttons={[{ text: '取消' }, { text: '发布', onPress: () => resolve(publish()) }]}
        onHide={() => resolve(undefined)}
      />,
    )
  })
