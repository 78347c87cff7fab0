import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import type { GuideServiceController } from './GuideServiceController'
import { ServiceAccountDetails } from './ServiceAccountDetails'
import { ServiceAccountSetup } from './ServiceAccountSetup'
import { UnbindConfirmSheet } from './UnbindConfirmSheet'

export function GuideServiceView({ isBind, qrCodeUrl, loading, action }: PageProps<GuideServiceController>) {
  if (!isBind) return <ServiceAccountSetup qrCodeUrl={qrCodeUrl} loading={loading} />
  return (
    <ServiceAccountDetails onUnbind={() => page.showView(<UnbindConfirmSheet onConfirm={() => action('unbind')} />)} />
  )
}
