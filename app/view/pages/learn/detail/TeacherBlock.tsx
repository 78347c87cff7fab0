/*
 * Introduces the teacher of a course: a heading, a pressable line with picture and name that opens
 * the teacher's page, and the introduction as HTML.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Course } from '@/view/shared/lessonModel'
import { LessonHtml } from './LessonHtml'

/**
 * `onSized` is passed straight to the HTML, the part of the block whose height is unknown at
 * first. The row that holds this block counts as loading until it's called.
 */
export const TeacherBlock = ({ course, onSized }: { course: Course; onSized(): void }) => (
  <View>
    <SectionTitle title="导师介绍" />
    <Pressable style={styles.teacher} onPress={() => page.go(`/universityTeacher/${course.get('clientId')}`)}>
      <RoundImage image={course.get('clientImage')} width={rpx(100)} />
      <Text numberOfLines={1} style={styles.name}>
        {course.get('clientName')}
      </Text>
      <SignedImage source={pictures.accessory} style={styles.arrow} />
    </Pressable>
    <LessonHtml html={course.get('teacherIntroduce')} onSized={onSized} />
  </View>
)

/**
 * `name` takes the space between picture and arrow, so a long name is cut off instead of pushing
 * the arrow out.
 */
const styles = StyleSheet.create({
  teacher: { flexDirection: 'row', alignItems: 'center', marginHorizontal: rpx(30), marginTop: rpx(24) },
  name: { flex: 1, marginHorizontal: rpx(20), fontSize: rpx(30), fontWeight: 'bold', color: colors.black31 },
  arrow: { width: rpx(36), height: rpx(36) },
})
