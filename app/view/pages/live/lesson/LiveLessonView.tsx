import { ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import type { PageProps } from '@/core/framework/Views'
import { shareSDK } from '@/core/share/shareSDK'
import { toShareContent } from '@/view/shared/liveLesson'
import { LiveLessonGrid } from '../LiveLessonGrid'
import { EndOrDeleteButton } from './EndOrDeleteButton'
import { LessonBottomBar } from './LessonBottomBar'
import { LessonDetails, SectionHeading } from './LessonDetails'
import type { LiveLessonController } from './LiveLessonController'
import { TeacherRow } from './TeacherRow'

export function LiveLessonView({ lesson, recommendData, isOwner, action }: PageProps<LiveLessonController>) {
  return (
    <View style={styles.page}>
      <NavBar
        title={lesson.get('title')}
        left={{ type: 'back' }}
        right={() => <ShareButtons beforeShare={() => shareSDK.setConfig(toShareContent(lesson))} />}
        titleStyle={styles.title}
      />
      <ScrollView>
        <LessonDetails lesson={lesson} />
        {isOwner ? (
          <EndOrDeleteButton
            lesson={lesson}
            onEnd={() => action('endLesson')}
            onDelete={() => action('deleteLesson')}
          />
        ) : (
          <TeacherRow lesson={lesson} onFollow={() => action('follow')} />
        )}
        {!recommendData.isEmpty() && <SectionHeading title="推荐课程:" />}
        <LiveLessonGrid itemsData={recommendData} hiddenHeader />
      </ScrollView>
      <LessonBottomBar lesson={lesson} isOwner={isOwner} onEnrol={() => action('enrol')} />
    </View>
  )
}

const styles = StyleSheet.create({
  /** The left margin centers the title in the bar: the share buttons are this much wider than the back button. */
  title: { marginLeft: 45, paddingHorizontal: 8 },
  page: { flex: 1, backgroundColor: '#fff' },
})
