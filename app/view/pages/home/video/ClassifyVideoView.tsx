import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { ClassifyVideoController } from './ClassifyVideoController'
import { VideoCollectionCell } from './VideoCollectionCell'

export function ClassifyVideoView({ data }: PageProps<ClassifyVideoController>) {
  return (
    <>
      <NavBar title="烘焙视频" left={{ type: 'back' }} />
      <ListView {...getListProps(data)} cell={VideoCollectionCell} />
    </>
  )
}
