import { requireOptionalNativeModule } from 'expo'

/** Methods of the native module that sends usage statistics. */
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

/** Empty in builds without the native module, so that nothing is tracked. */
export const analytics: Partial<Analytics> = requireOptionalNativeModule<Analytics>('AnalyseModule') ?? {}
