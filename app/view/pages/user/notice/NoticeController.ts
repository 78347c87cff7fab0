import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { accountNoticeModel } from './accountNoticeModel'
import { NoticeView } from './NoticeView'

/**
 * The page for an official text, such as the terms of service. With `type=privicy` (sic) in the URL, the user hasn't
 * accepted the terms yet.
 */
export const NoticeController = Controllers.createClass({
  models: { accountNoticeModel },

  initialize() {
    this.loadView(withLoadingPage(NoticeView, ({ noticeData }) => noticeData.get('noticeId')))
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
