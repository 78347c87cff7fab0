import { useState } from 'react'
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { type FormPicture, PictureTiles } from '@/components/ui/PictureTiles'
import { usePost } from '@/components/ui/usePost'
import { Views } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { AskCourseLink } from '../AskCourseLink'
import type { DishEditController } from './DishEditController'

export const DishEditView = Views.createClass<DishEditController>()({
  render() {
    return <HomeworkForm {...this.props} confirm={(text, image) => this.action('confirm', text, image)} />
  },
})

interface HomeworkFormProps {
  /** The course. */
  contentId: string
  confirm(introduce: string, image: string[]): Promise<boolean>
}

function HomeworkForm({ contentId, confirm }: HomeworkFormProps) {
  const [introduce, setIntroduce] = useState('')
  const [pictures, setPictures] = useState<readonly FormPicture[]>([])
  const submit = usePost({ pictures, needsPicture: true, send: (image) => confirm(introduce, image) })
  const isReady = pictures.some(({ url }) => url)
  return (
    <View style={styles.page}>
      <NavBar
        left={{ type: 'back' }}
        right={() => (
          <TouchableOpacity
            accessibilityRole="button"
            disabled={!isReady}
            style={[styles.publish, !isReady && styles.pale]}
            onPress={submit}
          >
            <Text style={styles.title}>发布</Text>
          </TouchableOpacity>
        )}
      />
      <ScrollView keyboardShouldPersistTaps="handled">
        <TextInput
          style={styles.text}
          multiline
          blurOnSubmit
          returnKeyType="done"
          placeholder="说点关于美食的点滴"
          placeholderTextColor={common.color.placeholderTextColor}
          value={introduce}
          onChangeText={setIntroduce}
        />
        <PictureTiles pictures={pictures} onChange={setPictures} opensPicker style={styles.pictures} />
        <AskCourseLink contentId={contentId} />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  publish: {
    marginRight: 15,
    paddingVertical: 6,
    paddingHorizontal: 15,
    borderRadius: 15,
    backgroundColor: colors.accent,
  },
  pale: { opacity: 0.5 },
  title: { fontWeight: 'bold', color: '#fff' },
  text: { height: rpx(200), margin: rpx(30), fontSize: rpx(30), lineHeight: rpx(44), textAlignVertical: 'top' },
  pictures: { marginHorizontal: rpx(30), marginBottom: rpx(30) },
})
