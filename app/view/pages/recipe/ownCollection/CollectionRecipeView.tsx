import { StyleSheet } from 'react-native'
import { RecipeEntryCell } from '@/components/content/RecipeEntryCell'
import { ActionSheet } from '@/components/ui/ActionSheet'
import { BottomButton } from '@/components/ui/BottomButton'
import { getListProps, type ListCellProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SelectionBar } from '@/components/ui/SelectionBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { useStableCallback } from '@/core/util/useStableCallback'
import { CollectionEditForm } from '../collect/CollectionEditForm'
import type { CollectionRecipeController } from './CollectionRecipeController'
import type { RecipeListEntry } from './recipeCollectionModel'

/** Type of the default list that every user has. It can't be renamed or shared. */
const DEFAULT_LIST_TYPE = 14

export function CollectionRecipeView({
  info,
  collectionData,
  activityId,
  isEdited,
  isSelected,
  action,
}: PageProps<CollectionRecipeController>) {
  const isDefaultList = (info.get('type') || DEFAULT_LIST_TYPE) === DEFAULT_LIST_TYPE
  const select = useStableCallback((key: RowKey) => action('select', key))
  const changeEditState = () => action('changeEditState')

  const configureShare = () =>
    shareSDK.setConfig({
      title: `${info.get('coverTitle')} By ${info.get('clientName')}`,
      desc: info.get('coverSummary'),
      imgUrl: info.get('coverImage'),
      contentId: info.get('contentId'),
      link: `/collection/${info.get('contentId')}`,
    })
  const openForm = () =>
    page.showView(
      <CollectionEditForm
        data={{ title: info.get('title') ?? '', introduce: info.get('introduce') ?? '' }}
        confirm={(menu) => action('modMenu', menu)}
        delete={() => action('deleteMenu')}
      />,
    )
  const openMenu = () => {
    const buttons = [{ text: '管理食单', onPress: changeEditState }]
    if (!isDefaultList) buttons.unshift({ text: '编辑食单', onPress: openForm })
    page.showView(<ActionSheet buttons={buttons} otherButton={{ text: '取消' }} />)
  }

  return (
    <>
      <NavBar
        left={{ type: 'back' }}
        title={
          isDefaultList
            ? info.get('coverTitle')
            : () => <ShareButtons style={styles.share} beforeShare={configureShare} />
        }
        right={
          isEdited
            ? { title: '完成', titleStyle: styles.done, onPress: changeEditState }
            : { title: '管理', titleStyle: styles.manage, onPress: openMenu }
        }
      />
      <ListView {...getListProps(collectionData)} cell={SelectableRecipeCell} action={select} />
      {isEdited && (
        <SelectionBar
          isAllSelected={isSelected}
          selectAll={() => action('selectAll')}
          title="取消收藏"
          onPress={() => action('deleteRecipe')}
        />
      )}
      {!isEdited && activityId !== '' && <BottomButton title="选择该食单" onPress={() => action('joinActivity')} />}
    </>
  )
}

const SelectableRecipeCell = ({ data, action }: ListCellProps<RecipeListEntry, (key: RowKey) => void>) => (
  <RecipeEntryCell data={data} select={action} />
)

const styles = StyleSheet.create({
  share: { flex: 1 },
  manage: { fontWeight: 'bold' },
  done: { fontWeight: 'bold', color: colors.orangeB },
})
