import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { RoundImage } from '@/components/ui/RoundImage'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Teacher } from './universityTeacherModel'

export const TeacherHeader = ({ teacher }: { teacher: Teacher }) => (
  <>
    <View style={styles.row}>
      <RoundImage image={teacher.get('teacherImage')} width={rpx(140)} />
      <Text style={styles.name}>{teacher.get('teacherName')}</Text>
    </View>
    {teacher.get('introduce') ? (
      <View style={styles.words}>
        <HtmlWebView
          html={teacher.get('introduce')}
          width={rpx(678)}
          replaceTagStyle={common.webViewReplaceTagStyle}
          autoHeight
        />
      </View>
    ) : null}
    <View style={styles.gap} />
  </>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(30), padding: rpx(36) },
  name: { flex: 1, fontSize: rpx(40), fontWeight: 'bold' },
  words: { paddingHorizontal: rpx(36) },
  gap: { height: rpx(16), backgroundColor: common.color.backgroundColor },
})
