import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseDishItem } from '@/components/content/CourseDishItem'
import type { Homework } from '@/components/content/homework'
import { commentDraft } from '@/components/content/writeComment'
import { useFirstView } from '@/components/ui/FirstView'
import { NavBar } from '@/components/ui/NavBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { dailyCounter } from '@/core/device/dailyCounter'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { ActionOf } from '@/core/framework/Views'
import { useDraft } from '@/core/sending/useDraft'
import { rec } from '@/core/util/immutable'
import { useOneAtATime } from '@/core/util/oneAtATime'
import type { CourseDishController } from './CourseDishController'
import { TeacherCommentBar } from './TeacherCommentBar'
import { TeacherCommentPopup } from './TeacherCommentPopup'

type CourseDishScreenProps = ReturnType<CourseDishController['render']> & {
  action: ActionOf<CourseDishController>
}

/** A homework. Its student may delete it, its teacher comments on it. */
export function CourseDishScreen({
  data,
  courseByDishData: course,
  teacherComment,
  isWhole,
  loginClientId,
  action,
}: CourseDishScreenProps) {
  useFirstView(isWhole)
  const isOwn = loginClientId > 0 && data.get('clientId') === loginClientId
  const isTeacher = loginClientId > 0 && course.get('clientId') === loginClientId
  const [comment, setComment, draft] = useDraft(commentDraft(data.get('contentId')), '')
  // Screens above drop the content: what was closed has to outlive it.
  const [isNew, setNew] = useFirstComment(
    `pqo_university_dish_${data.get('contentId')}`,
    isOwn && !!teacherComment?.get('text'),
  )
  const [send] = useOneAtATime(() => draft.send((text) => action('writeComment', text)))
  const homework = data.merge({
    isFollow: data.get('visitClient')?.get('isFollow'),
    educationCourseId: course.get('educationCourseId'),
    courseTitle: course.get('title'),
    teacherName: course.get('teacherName') || course.get('clientName') || ' ',
    teacherComment:
      teacherComment && rec({ text: teacherComment.get('text'), clientImage: teacherComment.get('clientImage') }),
  } as object) as unknown as Homework

  return (
    <LazyNavContainer>
      <View style={styles.page}>
        <NavBar
          title="作业详情"
          left={{ type: 'back' }}
          right={isOwn ? { title: '删除', onPress: () => action('deleteDish') } : undefined}
        />
        <ScrollPage>
          <CourseDishItem
            isDetail
            data={homework}
            like={() => action('like')}
            onFollow={() => action('followAndUnFollow')}
          />
        </ScrollPage>
        {isTeacher && <TeacherCommentBar text={comment} onChangeText={setComment} onSend={send} />}
        {teacherComment && (
          <TeacherCommentPopup visible={isNew} comment={teacherComment} onClose={() => setNew(false)} />
        )}
      </View>
    </LazyNavContainer>
  )
}

/** Whether there is a comment, and this phone shows it for the first time. */
function useFirstComment(key: string, hasComment: boolean) {
  const [isFirst, setFirst] = useState(false)
  useEffect(() => {
    if (hasComment) dailyCounter.isFirst(key).then(setFirst)
  }, [key, hasComment])
  return [isFirst, setFirst] as const
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
