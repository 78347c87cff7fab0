import { StyleSheet } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { rpx } from '@/core/style/rpx'
import { CourseRowCell } from './CourseRowCell'
import type { LearnSeriesController } from './LearnSeriesController'

export const LearnSeriesView = Views.createClass<LearnSeriesController>()({
  render() {
    return (
      <>
        <NavBar title="课程目录" left={{ type: 'back' }} />
        <ListView {...listProps(this.props.data)} cell={CourseRowCell} contentContainerStyle={styles.rows} />
      </>
    )
  },
})

const styles = StyleSheet.create({ rows: { paddingVertical: rpx(15) } })
