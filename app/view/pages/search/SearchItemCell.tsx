import { StyleSheet } from 'react-native'
import { CollectionCell } from '@/components/content/CollectionCell'
import { QuestionCell } from '@/components/content/QuestionCell'
import { RecipeEntryCell } from '@/components/content/RecipeEntryCell'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import type { Immutable } from '@/core/util/immutable'
import type { SearchItem } from './searchItem'

const RECIPE = 2
const QUESTION = 6
const ANSWER = 7

/** Any content that a search has found. */
export function SearchItemCell({ data }: { data: Immutable<SearchItem> }) {
  switch (Number(data.get('type'))) {
    case RECIPE:
      return <RecipeEntryCell data={data} />
    case QUESTION:
    case ANSWER:
      return <QuestionCell data={data} writeButtonHidden style={styles.question} />
    default:
      return <CollectionCell data={data} />
  }
}

const styles = StyleSheet.create({
  question: { marginBottom: 0, borderBottomWidth: rpx(20), borderColor: common.color.backgroundColor },
})
