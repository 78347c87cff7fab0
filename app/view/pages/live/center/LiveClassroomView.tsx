import { StyleSheet, View } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { LiveLessonGrid } from '../LiveLessonGrid'
import type { LiveClassroomController } from './LiveClassroomController'
import { LiveSeriesList } from './LiveSeriesList'
import { TeacherHeader } from './TeacherHeader'

export function LiveClassroomView({ classroom, isOwner, action }: PageProps<LiveClassroomController>) {
  const [teacher, lessons, series] = [classroom.get('teacherInfo'), classroom.get('course'), classroom.get('series')]
  return (
    <View style={styles.page}>
      <NavBar title={`${teacher.get('name')}的课堂`} left={{ type: 'back' }} />
      <PageScrollView>
        <TeacherHeader teacher={teacher} onCreate={isOwner ? () => action('create') : undefined} />
        {lessons.isEmpty() && series.isEmpty() && <EmptyList text="还没有更多内容哟～" />}
        <LiveSeriesList itemsData={series} />
        <LiveLessonGrid itemsData={lessons} />
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
})
