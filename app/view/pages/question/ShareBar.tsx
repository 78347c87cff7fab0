import type { List } from 'immutable'
import { StyleSheet } from 'react-native'
import { ReportDialog } from '@/components/content/ReportDialog'
import type { ReportReason } from '@/components/content/reportModel'
import { NavBar, type NavBarProps } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { page } from '@/core/page/page'
import type { Sent } from '@/core/sending/useDraft'
import { shareSDK } from '@/core/share/shareSDK'
import { htmlToText } from './html/htmlToText'
import type { Written } from './questionTypes'

interface ShareBarProps {
  content: Written
  /** Shared in place of the screen's address. */
  link?: string
  reasons: List<ReportReason>
  report(clientId: number, reason: string): Sent
  right?: NavBarProps['right']
}

/** The bar above a question or an answer, from which it is shared and its author reported. */
export function ShareBar({ content, link, reasons, report, right }: ShareBarProps) {
  const configure = async () => {
    const summary = content.get('shareDescription') || content.get('coverSummary')?.trim()
    shareSDK.setConfig({
      title: content.get('shareTitle') || `${content.get('title')} By ${content.get('clientName')}`,
      desc: summary || (await htmlToText(content.get('description') ?? '')),
      imgUrl: content.get('shareImage') || content.get('image'),
      contentId: content.get('contentId'),
      link,
    })
  }
  const openReport = () => {
    const clientId = content.get('clientId') ?? 0
    const onReason = (reason: string) => report(clientId, reason)
    page.showView(<ReportDialog reasons={reasons} clientId={clientId} onReason={onReason} />)
  }
  return (
    <NavBar
      left={{ type: 'back' }}
      title={() => (
        <ShareButtons
          beforeShare={configure}
          others={[{ type: 'clip' }, { type: 'report', onPress: openReport }]}
          style={styles.share}
        />
      )}
      right={right}
    />
  )
}

const styles = StyleSheet.create({ share: { flex: 1 } })
