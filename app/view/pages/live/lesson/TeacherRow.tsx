import { StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { FollowButton } from '@/components/content/FollowButton'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'

interface TeacherRowProps {
  lesson: Immutable<LiveLesson>
  onFollow(): void
}

export function TeacherRow({ lesson, onFollow }: TeacherRowProps) {
  const name = lesson.get('clientName')
  return (
    <View style={styles.row}>
      <Avatar clientId={lesson.get('clientId')} name={name} image={lesson.get('clientImage')} width={44} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <FollowButton clientId={lesson.get('clientId')} isFollow={lesson.get('isFollow')} onPress={onFollow} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: 13, marginBottom: 16 },
  name: { flex: 1, fontSize: 15, color: colors.black31 },
})
