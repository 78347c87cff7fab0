import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import { LiveRoom } from './LiveRoom'
import type { LiveRoomController } from './LiveRoomController'

export const LiveRoomView = Views.createClass<LiveRoomController>()({
  render() {
    const { lesson, isReady, hasFailed, isEarly } = this.props
    if (!lesson.isEmpty() && isReady) return <LiveRoom {...this.props} action={this.action} />
    const loading = { hasFailed, onRetry: () => this.action('enter') }
    return (
      <LoadingPage
        {...loading}
        title={lesson.get('title')}
        text={isEarly ? '付款正在确认，确认后自动进入直播间' : ''}
      />
    )
  },
})
