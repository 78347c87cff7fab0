import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import type { GuideServiceController } from './GuideServiceController'
import { UnbindConfirmSheet } from './UnbindConfirmSheet'
import { WechatMessagesDetails } from './WechatMessagesDetails'
import { WechatMessagesSetup } from './WechatMessagesSetup'

export function GuideServiceView({ isBind, qrCodeUrl, loading, action }: PageProps<GuideServiceController>) {
  if (!isBind) return <WechatMessagesSetup qrCodeUrl={qrCodeUrl} loading={loading} />
  return (
    <WechatMessagesDetails onUnbind={() => page.showView(<UnbindConfirmSheet onConfirm={() => action('unbind')} />)} />
  )
}
