import { listProps } from '@/components/ui/ListView'
import type { PageState } from '@/core/list/PageHelper'

/** For a list below a search field: a drag puts the keyboard away, and a tap reaches the row all the same. */
export const resultProps = <Row>(results: PageState<Row>) =>
  ({ ...listProps(results), keyboardDismissMode: 'on-drag', keyboardShouldPersistTaps: 'handled' }) as const
