import { whenLoaded } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { accountNoticeModel } from './accountNoticeModel'
import { NoticeView } from './NoticeView'

/** A text of the service, such as its terms. `type=privicy` shows it to who is asked to accept it. */
export const NoticeController = Controllers.createClass({
  models: { accountNoticeModel },

  initialize() {
    this.loadView(whenLoaded(NoticeView, ({ noticeData }) => noticeData.get('noticeId')))
  },

  onShow() {
    this.accountNoticeModel.fetch()
  },

  render() {
    return {
      noticeData: this.accountNoticeModel.get(),
      loading: this.accountNoticeModel.record.loading,
      isPrivicy: location.getQueryArgv('type', this.__url) === 'privicy',
    }
  },
})
export type NoticeController = InstanceType<typeof NoticeController>
