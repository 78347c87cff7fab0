import { StyleSheet } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { DiscoverCircleController } from './DiscoverCircleController'
import { TopicCell } from './TopicCell'

export function DiscoverCircleView({ limitData }: PageProps<DiscoverCircleController>) {
  return (
    <>
      <NavBar title="厨房话题" left={{ type: 'back' }} />
      <ListView {...getListProps(limitData)} cell={TopicCell} numColumns={2} style={styles.list} />
    </>
  )
}

const styles = StyleSheet.create({ list: { backgroundColor: '#fff' } })
