import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { MenuCell } from '@/components/ui/MenuCell'
import { MultiImageInput } from '@/components/ui/MultiImageInput'
import { NavBar } from '@/components/ui/NavBar'
import { useSubmitPost } from '@/components/ui/useSubmitPost'
import { analyseModule } from '@/core/errors/analyseModule'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures as icons } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { TopicChips } from '@/view/shared/TopicChips'
import { usePostDraft } from '@/view/shared/usePostDraft'
import type { DishPostController } from './DishPostController'

type DishFormProps = PageProps<DishPostController>

/** Form for posting a dish: pictures and a text, and optionally a recipe and a topic. */
export function DishForm({ dish: initialDish, isActivity, isContest, limitData, action }: DishFormProps) {
  const { post, change, setPictures, send } = usePostDraft(initialDish)
  const { pictures, ...dish } = post
  const submit = useSubmitPost({
    pictures,
    needsPicture: true,
    send: (image) => send(() => action('confirm', { ...dish, image })),
  })
  const publish = async () => {
    await submit()
    analyseModule.trackEventWithMap('click_publish', { page: '作品' })
  }

  const chooseRecipe = () =>
    action('chooseRecipe', (recipe) =>
      change({ parentContentId: recipe.get('contentId'), title: recipe.get('coverTitle') ?? '' }),
    )
  const chooseTopic = (communityId: number, name: string) => {
    change({ communityId })
    analyseModule.trackEventWithMap('click_topic', { topic: name })
  }

  return (
    <View style={styles.page}>
      <NavBar title="上传作品" left={{ type: 'back' }} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <TextInput
          style={[styles.text, isContest && styles.contestText]}
          multiline
          blurOnSubmit
          returnKeyType="done"
          placeholder={
            isActivity && !isContest
              ? '请上传【符合活动要求】的作品，并根据活动要求【编写文字内容】'
              : '说点关于美食的点滴…'
          }
          placeholderTextColor={common.color.placeholderTextColor}
          value={dish.introduce}
          onChangeText={(introduce) => change({ introduce })}
        />
        <MultiImageInput
          pictures={pictures}
          onChange={setPictures}
          opensPickerOnMount={!dish.introduce && !pictures.length}
          style={styles.pictures}
        />
        {!isContest && (
          <>
            <View style={styles.gap} />
            <MenuCell
              title="关联食谱"
              image={icons.linkedRecipeIcon}
              content={
                <Text numberOfLines={1} style={styles.recipe}>
                  {(dish.parentContentId && dish.title) || '是照着食谱做的？'}
                </Text>
              }
              rightIcon
              bottomBorder
              onPress={chooseRecipe}
            />
            <MenuCell title="添加话题" image={icons.topicIcon} />
            <TopicChips itemsData={limitData} value={dish.communityId} onChange={chooseTopic} />
          </>
        )}
      </ScrollView>
      <FilledButton title="发布" style={styles.publish} onPress={publish} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  text: {
    height: rpx(200),
    margin: rpx(30),
    fontSize: rpx(30),
    lineHeight: rpx(44),
    color: colors.black31,
  },
  contestText: {
    height: rpx(400),
    padding: rpx(24),
    borderRadius: rpx(12),
    backgroundColor: common.color.backgroundColor,
  },
  pictures: { marginHorizontal: rpx(30), marginBottom: rpx(30) },
  gap: { height: rpx(16), backgroundColor: common.color.backgroundColor },
  recipe: { maxWidth: rpx(400), marginRight: rpx(10), fontSize: rpx(28), color: '#999' },
  publish: { marginBottom: 10 + common.bottomSpace },
})
