import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers, type ViewOrModule } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { ArtifactView } from './ArtifactView'
import { ItemView } from './ItemView'
import { itemModel } from './itemModel'

const createPromotedController = (view: ViewOrModule) =>
  Controllers.createClass({
    models: { itemModel },

    initialize() {
      this.loadView(view)
    },
    onShow() {
      this.itemModel.fetch()
    },

    render() {
      return {
        itemData: this.itemModel.get(),
        loading: this.itemModel.record.loading,
        isCrowdfunding: location.getQueryArgv('type', this.__url) === 'crowdfunding',
      }
    },
  })
export type PromotedController = InstanceType<ReturnType<typeof createPromotedController>>

/** Page of a product with its prices and a link to the external shop. */
export const ItemController = createPromotedController(
  withLoadingPage(ItemView, ({ itemData }) => itemData.get('image'), 'Panquo'),
)
/** Page of a baking tool that a tribe (a group of users) recommends, with a link to the external shop. */
export const ArtifactController = createPromotedController(
  withLoadingPage(ArtifactView, ({ itemData }) => itemData.get('contentId'), 'Panquo'),
)
