import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { MultiImageInput } from '@/components/ui/MultiImageInput'
import { NavBar } from '@/components/ui/NavBar'
import { useSubmitPost } from '@/components/ui/useSubmitPost'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import { usePostDraft } from '@/view/shared/usePostDraft'
import { type BoardLook, boardLooks } from '../board/boardLooks'
import type { CardContent, CardEditController } from './CardEditController'

export function CardEditView({ look, action }: PageProps<CardEditController>) {
  return <CardForm look={look} commit={(card) => action('commit', card)} />
}

interface CardFormProps {
  look: BoardLook
  commit(card: CardContent): Promise<boolean>
}

const EMPTY_CARD = { introduce: '', pictures: [] }

function CardForm({ look, commit }: CardFormProps) {
  const { post, change, setPictures, send } = usePostDraft(EMPTY_CARD)
  const { introduce, pictures } = post
  const submit = useSubmitPost({ pictures, send: (image) => send(() => commit({ introduce, image })) })
  return (
    <View style={styles.page}>
      <NavBar title={look.editorTitle} titleStyle={styles.title} left={{ type: 'back' }} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={[styles.row, look === boardLooks.women && styles.lower]}>
          <ScaleImage image={look.decoration} width={129} scale={192 / 129} />
          <TextInput
            multiline
            style={styles.words}
            placeholder="编辑你的心愿~"
            placeholderTextColor={common.color.placeholderTextColor}
            value={introduce}
            onChangeText={(text) => change({ introduce: text })}
          />
        </View>
        <MultiImageInput isSingleRow pictures={pictures} onChange={setPictures} style={styles.pictures} />
      </ScrollView>
      <FilledButton
        title="发布心愿"
        style={[styles.button, { backgroundColor: look.color }]}
        textStyle={styles.buttonTitle}
        onPress={submit}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  title: { fontSize: 15 },
  row: { flexDirection: 'row', gap: 10, marginRight: 13 },
  lower: { marginTop: 47 },
  words: { flex: 1, height: 192, paddingTop: 10, fontSize: 12, lineHeight: 25 },
  pictures: { height: 135, marginTop: 10, marginHorizontal: 13 },
  button: { alignSelf: 'center', width: 150, marginTop: 0, marginBottom: 30 + common.bottomSpace, borderRadius: 20 },
  buttonTitle: { fontSize: 14 },
})
