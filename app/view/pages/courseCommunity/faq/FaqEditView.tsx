import { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { type FormPicture, PictureTiles } from '@/components/ui/PictureTiles'
import { useLiveSearch } from '@/components/ui/useLiveSearch'
import { usePost } from '@/components/ui/usePost'
import type { PageProps } from '@/core/framework/Views'
import type { PageState } from '@/core/list/PageHelper'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { useChanged } from '@/view/shared/asksBeforeLeaving'
import { useWritten } from '@/view/shared/written'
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
  /** The questions like this one; nothing before the first search. */
  searchData?: PageState<FaqItem>
  searchFaq(text: string): void
  confirm(text: string, images: string[]): Promise<boolean>
}

/** Who stops typing for so long reads what others have asked. */
const SEARCH_DELAY = 1000

function FaqForm({ searchData, searchFaq, confirm }: FaqFormProps) {
  const [introduce, setIntroduce] = useWritten('introduce', '')
  const [pictures, setPictures] = useWritten<readonly FormPicture[]>('pictures', [])
  const [isShowAlert, setShowAlert] = useState(false)
  useChanged(Boolean(introduce || pictures.length))
  const submit = usePost({ pictures, send: (images) => confirm(introduce, images) })
  const searchLater = useLiveSearch(searchFaq, SEARCH_DELAY)
  const hasSimilar = Boolean(searchData?.get('data').size)

  const change = (text: string) => {
    setIntroduce(text)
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
        value={introduce}
        onChangeText={change}
      />
      <PictureTiles pictures={pictures} onChange={setPictures} />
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
          <PublishButton disabled={!introduce} onPress={() => (hasSimilar ? setShowAlert(true) : submit())} />
        )}
        style={styles.bar}
      />
      <ListView
        {...(searchData ? listProps(searchData) : { itemsData: List<Faq>() })}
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
