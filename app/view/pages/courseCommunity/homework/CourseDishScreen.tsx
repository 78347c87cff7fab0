import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseDishItem } from '@/components/content/CourseDishItem'
import type { Homework } from '@/components/content/homework'
import { getCommentDraftName } from '@/components/content/writeComment'
import { useKeepCoverUntil } from '@/components/ui/LoadingCover'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { dailyCounter } from '@/core/device/dailyCounter'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { ActionFunction } from '@/core/framework/Views'
import { useDraft } from '@/core/sending/useDraft'
import { createRecord } from '@/core/util/immutable'
import { useOneAtATime } from '@/core/util/oneAtATime'
import type { CourseDishController } from './CourseDishController'
import { TeacherCommentBar } from './TeacherCommentBar'
import { TeacherCommentPopup } from './TeacherCommentPopup'

type CourseDishScreenProps = ReturnType<CourseDishController['render']> & {
  action: ActionFunction<CourseDishController>
}

/** Shows a student's homework. The student can delete it, and the course's teacher can comment on it. */
export function CourseDishScreen({
  data,
  courseByDishData: course,
  teacherComment,
  isFullyLoaded,
  loginClientId,
  action,
}: CourseDishScreenProps) {
  useKeepCoverUntil(isFullyLoaded)
  const isOwn = loginClientId > 0 && data.get('clientId') === loginClientId
  const isTeacher = loginClientId > 0 && course.get('clientId') === loginClientId
  const [comment, setComment, draft] = useDraft(getCommentDraftName(data.get('contentId')), '')
  // Keep this state outside of `LazyNavContainer`, which unmounts its children while other screens cover this one.
  const [isPopupVisible, setPopupVisible] = useNewCommentPopup(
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
      teacherComment &&
      createRecord({ text: teacherComment.get('text'), clientImage: teacherComment.get('clientImage') }),
  } as object) as unknown as Homework

  return (
    <LazyNavContainer>
      <View style={styles.page}>
        <NavBar
          title="作业详情"
          left={{ type: 'back' }}
          right={isOwn ? { title: '删除', onPress: () => action('deleteDish') } : undefined}
        />
        <PageScrollView>
          <CourseDishItem
            isDetail
            data={homework}
            like={() => action('like')}
            onFollow={() => action('followAndUnFollow')}
          />
        </PageScrollView>
        {isTeacher && <TeacherCommentBar text={comment} onChangeText={setComment} onSend={send} />}
        {teacherComment && (
          <TeacherCommentPopup
            visible={isPopupVisible}
            comment={teacherComment}
            onClose={() => setPopupVisible(false)}
          />
        )}
      </View>
    </LazyNavContainer>
  )
}

/**
 * Returns whether the popup with the teacher's comment is open, and a function to change that. The popup opens by
 * itself, but only the first time that this phone shows a comment on the homework.
 */
function useNewCommentPopup(storageKey: string, hasComment: boolean) {
  const [isFirst, setFirst] = useState(false)
  useEffect(() => {
    if (hasComment) dailyCounter.isFirst(storageKey).then(setFirst)
  }, [storageKey, hasComment])
  return [isFirst, setFirst] as const
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } })
