import { trackLesson } from '@/components/content/trackLesson'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { LetterCell } from '../letter/LetterCell'
import { pushSettingButton } from '../pushSettingButton'
import type { CourseRemindController } from './CourseRemindController'

const cellProps = { onPress: trackLesson('lesson_from_remind') }

export const CourseRemindView = Views.createClass<CourseRemindController>()({
  render() {
    return (
      <>
        <NavBar title="课程消息" left={{ type: 'back' }} right={pushSettingButton} />
        <ListView {...listProps(this.props.remindData)} cell={LetterCell} cellProps={cellProps} />
      </>
    )
  },
})
