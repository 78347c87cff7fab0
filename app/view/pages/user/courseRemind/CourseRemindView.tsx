import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { LetterCell } from '../letter/LetterCell'
import { notificationSettingsButton } from '../notificationSettingsButton'
import type { CourseRemindController } from './CourseRemindController'

const cellProps = { onPress: createCourseClickTracker('lesson_from_remind') }

export function CourseRemindView({ remindData }: PageProps<CourseRemindController>) {
  return (
    <>
      <NavBar title="课程消息" left={{ type: 'back' }} right={notificationSettingsButton} />
      <ListView {...getListProps(remindData)} cell={LetterCell} cellProps={cellProps} />
    </>
  )
}
