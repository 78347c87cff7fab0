import { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { MultiImageInput } from '@/components/ui/MultiImageInput'
import { NavBar } from '@/components/ui/NavBar'
import { useDebouncedSearch } from '@/components/ui/useDebouncedSearch'
import { useSubmitPost } from '@/components/ui/useSubmitPost'
import type { PageProps } from '@/core/framework/Views'
import type { PageState } from '@/core/list/PageHelper'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { usePostDraft } from '@/view/shared/usePostDraft'
import { PublishButton } from '../PublishButton'
import type { Faq, FaqItem } from './courseFaq'
import type { FaqEditController } from './FaqEditController'
import { SimilarFaqAlert } from './SimilarFaqAlert'
import { SimilarFaqRow } from './SimilarFaqRow'

export function FaqEditView({ searchData, action }: PageProps<FaqEditController>) {
  return (
    <FaqForm
      searchData={searchData}
      searchFaq={(text) => action('searchFaq', text)}
      confirm={(text, images) => action('confirm', text, images)}
    />
  )
}

interface FaqFormProps {
  /** Questions that are similar to the typed text; undefined before the first search. */
  searchData?: PageState<FaqItem>
  searchFaq(text: string): void
  confirm(text: string, images: string[]): Promise<boolean>
}

/** Time between the last change of the text and the search for similar questions. */
const SEARCH_DELAY_MS = 1000

const EMPTY_QUESTION = { questionText: '', pictures: [] }

function FaqForm({ searchData, searchFaq, confirm }: FaqFormProps) {
  const { post, change, setPictures, send } = usePostDraft(EMPTY_QUESTION)
  const { questionText, pictures } = post
  const [isShowAlert, setShowAlert] = useState(false)
  const submit = useSubmitPost({ pictures, send: (images) => send(() => confirm(questionText, images)) })
  const searchLater = useDebouncedSearch(searchFaq, SEARCH_DELAY_MS)
  const hasSimilar = Boolean(searchData?.get('data').size)

  const handleTextChange = (text: string) => {
    change({ questionText: text })
    searchLater(text)
  }
  const renderForm = () => (
    <View style={styles.form}>
      <TextInput
        style={styles.text}
        multiline
        autoFocus
        blurOnSubmit
        returnKeyType="done"
        returnKeyLabel="完成"
        placeholder="写下你对本课程的疑惑"
        placeholderTextColor="#B5B5B5"
        value={questionText}
        onChangeText={handleTextChange}
      />
      <MultiImageInput pictures={pictures} onChange={setPictures} />
      <Text style={styles.tip}>上传过程图/成品图有助于导师帮你解决问题</Text>
      <Text style={styles.tip}>
        注意：80%的问题都是因随意更改配方、指定模具或做法所致，请确保您按照课程所教制作再提问哦！
      </Text>
    </View>
  )
  return (
    <View style={styles.page}>
      <NavBar
        left={{ type: 'back' }}
        right={() => (
          <PublishButton disabled={!questionText} onPress={() => (hasSimilar ? setShowAlert(true) : submit())} />
        )}
        style={styles.bar}
      />
      <ListView
        {...(searchData ? getListProps(searchData) : { itemsData: List<Faq>() })}
        onTop={undefined}
        renderHeader={renderForm}
        cell={SimilarFaqRow}
        initialNumToRender={10}
        keyboardDismissMode="on-drag"
        buttonMoreHidden={!hasSimilar}
      />
      <SimilarFaqAlert
        visible={isShowAlert}
        searchData={searchData}
        onAsk={submit}
        onClose={() => setShowAlert(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  bar: { borderBottomWidth: 1 / common.pixelRatio, borderColor: '#E6E6E6' },
  form: { gap: rpx(20), padding: rpx(36), backgroundColor: '#fff' },
  text: { height: rpx(200), fontSize: rpx(36), lineHeight: rpx(50), fontWeight: 'bold' },
  tip: { fontSize: rpx(26), lineHeight: rpx(38), color: '#999' },
})
