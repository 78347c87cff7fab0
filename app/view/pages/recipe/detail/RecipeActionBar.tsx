import { Pressable, StyleSheet, View } from 'react-native'
import { analyseModule } from '@/core/errors/analyseModule'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { openDishForm } from '../openDishForm'
import type { Recipe } from '../recipe'
import { openRecipeQuestions } from './openRecipeQuestions'
import type { RecipePageProps } from './RecipeScreen'

interface RecipeActionBarProps {
  recipe: Recipe
  action: RecipePageProps['action']
}

/** The bar at the bottom of the recipe page, e.g. with buttons to ask a question and to post a photo of the result. */
export function RecipeActionBar({ recipe, action }: RecipeActionBarProps) {
  const visitor = recipe.get('visitClient')
  const isLiked = Boolean(visitor.get('likeNum'))
  const isRewarded = Boolean(visitor.get('rewardNum'))
  const like = () => {
    action('fetchClickLike')
    analyseModule.trackEventWithMap('click_like', { page: page.getCurrentUrl() })
  }
  const reward = () => {
    action('reward')
    analyseModule.trackEventWithMap('click_reward', { page: page.getCurrentUrl() })
  }
  return (
    <View style={styles.bar}>
      <Button
        icon={isLiked ? images.new.likeActive : images.new.like}
        title="点赞"
        count={recipe.get('likeNum')}
        isDone={isLiked}
        onPress={like}
      />
      <Button
        icon={isRewarded ? images.new.rewardActive : images.new.reward}
        title="打赏"
        count={recipe.get('rewardNum')}
        isDone={isRewarded}
        onPress={reward}
      />
      <Button icon={images.new.question} title="提问" onPress={() => openRecipeQuestions(recipe)} />
      <Pressable style={styles.homework} onPress={() => openDishForm(recipe)}>
        <SignedImage source={pictures.addDishIcon} style={styles.homeworkIcon} />
        <Text style={styles.homeworkText}>晒作业</Text>
      </Pressable>
    </View>
  )
}

interface ButtonProps {
  icon: number
  title: string
  count?: number
  isDone?: boolean
  onPress(): void
}

const Button = ({ icon, title, count, isDone, onPress }: ButtonProps) => (
  <Pressable accessibilityLabel={title} style={styles.button} onPress={onPress}>
    <SignedImage source={icon} style={styles.icon} />
    <Text style={[styles.text, isDone && styles.done]}>{count || title}</Text>
  </Pressable>
)

const border = { width: 1 / common.pixelRatio, color: colors.grayB }

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(100) + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    borderTopWidth: border.width,
    borderTopColor: border.color,
    backgroundColor: '#fff',
  },
  button: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
  icon: { width: rpx(44), height: rpx(44) },
  text: { marginTop: rpx(2), fontSize: rpx(20), lineHeight: rpx(28), color: colors.blackA },
  done: { color: colors.orangeA },
  homework: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: rpx(294),
    height: rpx(60),
    borderLeftWidth: border.width,
    borderLeftColor: border.color,
  },
  homeworkIcon: { width: rpx(48), height: rpx(48) },
  homeworkText: { marginLeft: rpx(12), fontSize: rpx(32), fontWeight: 'bold', color: colors.black31 },
})
