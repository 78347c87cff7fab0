import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { LiveClassroom } from './classroom'

interface TeacherHeaderProps {
  teacher: Immutable<LiveClassroom['teacherInfo']>
  /**
   * Called when the teacher taps the button for creating a lesson. Undefined for other users, who don't see the button.
   */
  onCreate?(): void
}

export const TeacherHeader = ({ teacher, onCreate }: TeacherHeaderProps) => (
  <View style={styles.header}>
    <Avatar
      clientId={teacher.get('clientId')}
      name={teacher.get('name')}
      image={teacher.get('image')}
      width={56}
      style={styles.avatar}
    />
    <View style={styles.facts}>
      <Text numberOfLines={1} style={styles.name}>
        {teacher.get('name')}的课堂
      </Text>
      <View style={styles.line}>
        <SignedImage source={pictures.studentsIcon} style={styles.icon} tintColor="#999" />
        <Text style={styles.students}>：{teacher.get('buyNum')}人</Text>
      </View>
    </View>
    {onCreate && (
      <TouchableOpacity accessibilityRole="button" style={[styles.line, styles.create]} onPress={onCreate}>
        <Text style={styles.createTitle}>新建课堂</Text>
        <SignedImage source={pictures.writeIcon} style={styles.icon} tintColor="#fff" />
      </TouchableOpacity>
    )}
  </View>
)

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 13 },
  avatar: { padding: 4, borderWidth: 2, borderRadius: 34, borderColor: common.color.blueColor },
  facts: { flex: 1, gap: 6 },
  name: { fontSize: 17, fontWeight: 'bold', color: colors.black31 },
  line: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 18, height: 18 },
  students: { fontSize: 13, color: '#999' },
  create: { gap: 4, height: 36, paddingHorizontal: 14, borderRadius: 18, backgroundColor: common.color.blueColor },
  createTitle: { fontSize: 14, color: '#fff' },
})
