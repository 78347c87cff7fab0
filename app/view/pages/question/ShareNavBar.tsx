import type { List } from 'immutable'
import { StyleSheet } from 'react-native'
import { ReportDialog } from '@/components/content/ReportDialog'
import type { ReportReason } from '@/components/content/reportModel'
import { NavBar, type NavBarProps } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { page } from '@/core/page/page'
import type { SendResult } from '@/core/sending/useDraft'
import { shareSDK } from '@/core/share/shareSDK'
import { htmlToText } from './html/htmlToText'
import type { QuestionOrAnswer } from './questionTypes'

interface ShareNavBarProps {
  content: QuestionOrAnswer
  /** Link to share. By default, it's the URL of the current screen. */
  link?: string
  reasons: List<ReportReason>
  report(clientId: number, reason: string): SendResult
  right?: NavBarProps['right']
}

/** Navigation bar for a question or an answer, with buttons to share it and to report its author. */
export function ShareNavBar({ content, link, reasons, report, right }: ShareNavBarProps) {
  const configureShare = async () => {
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
          beforeShare={configureShare}
          others={[{ type: 'clip' }, { type: 'report', onPress: openReport }]}
          style={styles.share}
        />
      )}
      right={right}
    />
  )
}

const styles = StyleSheet.create({ share: { flex: 1 } })
