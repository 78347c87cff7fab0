import { whenLoaded } from '@/components/ui/Loading'
import { Controllers, type ViewModule } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { ArtifactView } from './ArtifactView'
import { ItemView } from './ItemView'
import { itemModel } from './itemModel'

const promotedController = (view: ViewModule) =>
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
export type PromotedController = InstanceType<ReturnType<typeof promotedController>>

/** An offer of another shop, with its prices. */
export const ItemController = promotedController(
  whenLoaded(ItemView, ({ itemData }) => itemData.get('image'), 'Panquo'),
)
/** A tool that a tribe recommends. */
export const ArtifactController = promotedController(
  whenLoaded(ArtifactView, ({ itemData }) => itemData.get('contentId'), 'Panquo'),
)
