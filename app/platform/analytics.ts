import { requireOptionalNativeModule } from 'expo'

/** The phone's analytics module. Its answers mean nothing to the app. */
export interface Analytics {
  setUserId(id: string): void
  trackPage(name: string): void
  trackEvent(event: string): void
  trackEventId(event: string): void
  trackEventWithLabel(event: string, label: string): void
  trackEventWithMap(event: string, fields: Record<string, string>): void
  trackEventWithMapAndCount(event: string, fields: Record<string, string>, count: number): void
  reportException(kind: string, text: string): void
}

/** Without that module nothing is counted. */
export const analytics: Partial<Analytics> = requireOptionalNativeModule<Analytics>('AnalyseModule') ?? {}
