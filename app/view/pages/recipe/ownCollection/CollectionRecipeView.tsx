import { StyleSheet } from 'react-native'
import { RecipeEntryCell } from '@/components/content/RecipeEntryCell'
import { ActionSheet } from '@/components/ui/ActionSheet'
import { BottomButton } from '@/components/ui/BottomButton'
import { type ListCellProps, ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SelectionBar } from '@/components/ui/SelectionBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { Views } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { CollectionEditForm } from '../collect/CollectionEditForm'
import type { CollectionRecipeController } from './CollectionRecipeController'
import type { OwnRecipe } from './recipeCollectionModel'

/** The list that every user has from the start: its name stays, and it is not shared. */
const PLAIN_LIST = 14

export const CollectionRecipeView = Views.createClass<CollectionRecipeController>()({
  configureShare() {
    const { info } = this.props
    shareSDK.setConfig({
      title: `${info.get('coverTitle')} By ${info.get('clientName')}`,
      desc: info.get('coverSummary'),
      imgUrl: info.get('coverImage'),
      contentId: info.get('contentId'),
      link: `/collection/${info.get('contentId')}`,
    })
  },

  isPlain() {
    const type = Number(this.props.info.get('type')) || PLAIN_LIST
    return type === PLAIN_LIST
  },

  openForm() {
    const { info } = this.props
    page.showView(
      <CollectionEditForm
        data={{ title: info.get('title') ?? '', introduce: info.get('introduce') ?? '' }}
        confirm={(menu) => this.action('modMenu', menu)}
        delete={() => this.action('deleteMenu')}
      />,
    )
  },

  manage() {
    const buttons = [{ text: '管理食单', onPress: () => this.action('changeEditState') }]
    if (!this.isPlain()) buttons.unshift({ text: '编辑食单', onPress: this.openForm })
    page.showView(<ActionSheet buttons={buttons} otherButton={{ text: '取消' }} />)
  },

  render() {
    const { info, collectionData, isEdited } = this.props
    const done = { title: '完成', titleStyle: styles.done, onPress: () => this.action('changeEditState') }
    const shareButtons = () => <ShareButtons style={styles.share} beforeShare={this.configureShare} />
    return (
      <>
        <NavBar
          left={{ type: 'back' }}
          title={this.isPlain() ? info.get('coverTitle') : shareButtons}
          right={isEdited ? done : { title: '管理', titleStyle: styles.manage, onPress: this.manage }}
        />
        <ListView {...listProps(collectionData)} cell={RecipeRow} action={this.select} />
        {this.renderBottom()}
      </>
    )
  },

  select(key: RowKey) {
    this.action('select', key)
  },

  renderBottom() {
    const { activityId, isEdited, isSelected } = this.props
    if (isEdited) {
      return (
        <SelectionBar
          isAllSelected={isSelected}
          selectAll={() => this.action('selectAll')}
          title="取消收藏"
          onPress={() => this.action('deleteRecipe')}
        />
      )
    }
    if (!activityId) return null
    return <BottomButton title="选择该食单" onPress={() => this.action('joinActivity')} />
  },
})

const RecipeRow = ({ data, action }: ListCellProps<OwnRecipe, (key: RowKey) => void>) => (
  <RecipeEntryCell data={data} select={action} />
)

const styles = StyleSheet.create({
  share: { flex: 1 },
  manage: { fontWeight: 'bold' },
  done: { fontWeight: 'bold', color: colors.orangeB },
})
