import { StyleSheet } from 'react-native'
import { CollectionCell } from '@/components/content/CollectionCell'
import { QuestionCell } from '@/components/content/QuestionCell'
import { RecipeEntryCell } from '@/components/content/RecipeEntryCell'
import { ContentType } from '@/core/router/getPageType'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { SearchItem } from './searchItem'

export function SearchItemCell({ data }: { data: Immutable<SearchItem> }) {
  switch (data.get('type')) {
    case ContentType.RECIPE:
      return <RecipeEntryCell data={data} />
    case ContentType.QUESTION:
    case ContentType.ANSWER:
      return <QuestionCell data={data} writeButtonHidden style={styles.question} />
    default:
      return <CollectionCell data={data} />
  }
}

const styles = StyleSheet.create({
  question: { marginBottom: 0, borderBottomWidth: rpx(20), borderColor: common.color.backgroundColor },
})
