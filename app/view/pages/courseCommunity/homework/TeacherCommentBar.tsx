import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { openCommentWarn } from '@/core/panel/openCommentWarn'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { message } from '@/core/util/message'

interface TeacherCommentBarProps {
  text: string
  onChangeText(text: string): void
  onSend(): void
}

export const TeacherCommentBar = ({ text, onChangeText, onSend }: TeacherCommentBarProps) => (
  <View style={styles.bar}>
    <View style={styles.field}>
      {!text && <SignedImage source={images.navigation.edit} tintColor="#999" style={styles.pencil} />}
      <TextInput
        style={styles.input}
        placeholder="       导师评语…"
        placeholderTextColor={common.color.placeholderTextColor}
        value={text}
        onFocus={() => openCommentWarn()}
        onChangeText={onChangeText}
      />
    </View>
    <TouchableOpacity style={styles.button} onPress={() => (text ? onSend() : message('请输入内容'))}>
      <Text style={styles.title}>发送</Text>
    </TouchableOpacity>
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50 + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#ddd',
  },
  field: { flex: 1, justifyContent: 'center' },
  pencil: { position: 'absolute', left: 15, width: 16, height: 16 },
  input: { height: 50, paddingHorizontal: 15, fontSize: 15 },
  button: { height: 50, paddingHorizontal: 15, justifyContent: 'center' },
  title: { fontSize: 16, fontWeight: 'bold', color: colors.orangeB },
})
