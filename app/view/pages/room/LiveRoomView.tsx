import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import { LiveRoom } from './LiveRoom'
import type { LiveRoomController } from './LiveRoomController'

export const LiveRoomView = Views.createClass<LiveRoomController>()({
  render() {
    const { lesson, isReady, hasFailed } = this.props
    if (!lesson.isEmpty() && isReady) return <LiveRoom {...this.props} action={this.action} />
    return <LoadingPage title={lesson.get('title')} hasFailed={hasFailed} onRetry={() => this.action('enter')} />
  },
})
