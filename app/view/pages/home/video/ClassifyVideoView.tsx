import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { ClassifyVideoController } from './ClassifyVideoController'
import { VideoCollectionCell } from './VideoCollectionCell'

export const ClassifyVideoView = Views.createClass<ClassifyVideoController>()({
  render() {
    return (
      <>
        <NavBar title="烘焙视频" left={{ type: 'back' }} />
        <ListView {...listProps(this.props.data)} cell={VideoCollectionCell} />
      </>
    )
  },
})
