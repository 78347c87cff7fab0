import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { BindGuide } from './BindGuide'
import { BoundService } from './BoundService'
import type { GuideServiceController } from './GuideServiceController'
import { UnbindConfirmSheet } from './UnbindConfirmSheet'

export function GuideServiceView({ isBind, qrCodeUrl, loading, action }: PageProps<GuideServiceController>) {
  if (!isBind) return <BindGuide qrCodeUrl={qrCodeUrl} loading={loading} />
  return <BoundService onUnbind={() => page.showView(<UnbindConfirmSheet onConfirm={() => action('unbind')} />)} />
}
