import { useSyncExternalStore } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar } from '@/components/ui/NavBar'
import { usePendingPictures } from '@/components/ui/pendingPictures'
import { useSubmitAfterUploads } from '@/components/ui/useSubmitAfterUploads'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import { CoverInput } from '../CoverInput'
import { ClassifyPicker } from '../classify/ClassifyPicker'
import { FormSectionTitle } from '../FormSectionTitle'
import type { RecipeFirstEditController } from './RecipeFirstEditController'

type FirstEditProps = PageProps<RecipeFirstEditController>

export function RecipeFirstEditView({ recipeData: recipe, classifyData, action }: FirstEditProps) {
  const pictures = usePendingPictures()
  const hasPending = useSyncExternalStore(pictures.subscribe, () => pictures.size > 0)
  const isReady = (recipe.get('image') || hasPending) && recipe.get('title').trim()
  const [submit] = useSubmitAfterUploads(() => action('addNewRecipe'))
  return (
    <View style={styles.page}>
      <NavBar title="创建食谱" left={{ type: 'back' }} />
      <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
        <CoverInput
          image={recipe.get('coverImage')}
          width={common.size.width - 30}
          onChange={(coverImage) => action('recipeDataOnChange', { coverImage })}
          onOriginChange={(image) => action('recipeDataOnChange', { image })}
        />
        <TextInput
          style={styles.name}
          value={recipe.get('title')}
          onChangeText={(title) => action('recipeDataOnChange', { title })}
          placeholder="添加食谱名称"
          placeholderTextColor="#D8D8D8"
          returnKeyType="done"
          returnKeyLabel="完成"
        />
        <View style={styles.line} />
        <FormSectionTitle title="推荐分类" style={styles.flush} />
        <ClassifyPicker
          itemsData={classifyData}
          value={recipe.get('classify')}
          onChange={(classify) => action('recipeDataOnChange', { classify })}
          load={() => action('fetchClassify')}
          style={styles.flush}
        />
      </ScrollView>
      <BottomButton title="确定" style={!isReady && styles.faded} onPress={isReady ? submit : undefined} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { flex: 1, padding: 15 },
  name: { height: 35, marginTop: 20, padding: 0, fontSize: 23, textAlign: 'center', color: colors.black31 },
  line: { height: 1, marginTop: 10, marginBottom: 15, backgroundColor: '#D8D8D8' },
  flush: { marginHorizontal: 0 },
  faded: { backgroundColor: 'rgba(233,139,113,0.5)' },
})
