import { AlertView } from '@/core/dialog/AlertView'
import { page } from '@/core/page/page'
import { pictures } from '@/core/style/pictures'

interface Rules {
  /** What the community expects. */
  text: string
  /** What happens to those who don't care. */
  warning: string
}

/** Reminds the user of the rules before a question or an answer is published, and waits until it is. */
export const confirmPublish = ({ text, warning }: Rules, publish: () => unknown) =>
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
