import { StyleSheet } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { rpx } from '@/core/style/rpx'
import { CourseRowCell } from './CourseRowCell'
import type { LearnSeriesController } from './LearnSeriesController'

export function LearnSeriesView({ data }: PageProps<LearnSeriesController>) {
  return (
    <>
      <NavBar title="课程目录" left={{ type: 'back' }} />
      <ListView {...getListProps(data)} cell={CourseRowCell} contentContainerStyle={styles.rows} />
    </>
  )
}

const styles = StyleSheet.create({ rows: { paddingVertical: rpx(15) } })
