/*
 * Renders the cells for courses, questions, recipes and clients, and the image grid, for the
 * `content` entry of the `/dev` page. The sample data is built once when the module loads, as
 * immutable maps and lists. States of one cell are mostly derived from a base map with `merge` or
 * `set`, which return a new map, so the samples don't affect each other. Actions only show a
 * message that names the handler and its argument.
 */
import { StyleSheet, View } from 'react-native'
import { AnswerSearchCell } from '@/components/content/AnswerSearchCell'
import { CollectionCell } from '@/components/content/CollectionCell'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { CourseStrip } from '@/components/content/CourseStrip'
import type { ContentItem } from '@/components/content/contentItem'
import { FollowClientCell } from '@/components/content/FollowClientCell'
import { ImageGrid } from '@/components/content/ImageGrid'
import { QuestionCell } from '@/components/content/QuestionCell'
import { type RecipeEntry, RecipeEntryCell } from '@/components/content/RecipeEntryCell'
import { dialog } from '@/core/panel/dialog'
import { settings } from '@/core/settings'
import { rpx } from '@/core/style/rpx'
import { toImmutable } from '@/core/util/immutable'
import { Example } from './Example'

const getPictureUrl = (name: string, size = '750X563') => `${settings.imageUrl}/scene.${name}?${size}`
/**
 * Five pictures, as many as the largest ImageGrid sample needs. The samples take the first 1, 2,
 * 3, 4 and 5 of them, so a sixth sample would need a sixth name here.
 */
const images = ['bread.2', 'cookie.3', 'cupcake.1', 'bagel.4', 'croissant.5'].map((name, key) => ({
  key,
  data: getPictureUrl(name, '563X750'),
}))
/**
 * The index picks the title and picture that belong to each `buyNum`: index 1 gives 1001, the long
 * title about piping and the picture `birthday-cake.strawberry.1`. The three arrays must keep the
 * same length, or a course ends up with an undefined title and picture name.
 */
const courses = toImmutable(
  [1000, 1001, 7].map((buyNum, key) => ({
    key,
    link: `/lesson?contentId=${key}`,
    title: ['零基础学面包', '一次学会六种奶油裱花，从打发到造型都讲清楚', '曲奇'][key],
    buyNum,
    image: getPictureUrl(['bread.5', 'birthday-cake.strawberry.1', 'cookie.9'][key], '656X900'),
  })),
)
const commonFields = { contentId: 1001, key: 1001, clientId: 12, clientName: '小麦的厨房' }
/**
 * The keyword occurs twice in the title, so a cell that marks it has more than one place to mark.
 * The second QuestionCell sample clears the keyword and sets both counts to 0.
 */
const question = toImmutable<ContentItem>({
  ...commonFields,
  type: 6,
  link: '/question/1001',
  coverTitle: '戚风蛋糕出炉后总是回缩，是戚风配方的问题还是温度的问题？',
  coverSummary: '按配方做了三次，每次出炉都很高，倒扣后就塌下去了。',
  keyword: '戚风',
  answerNum: 100,
  recipe: { contentId: 1001, title: '云朵戚风', image: getPictureUrl('cupcake.1'), clientName: '云朵戚风' },
  recipeStepNums: 3,
})
/**
 * Keeps the question's title, keyword and recipe, and replaces the type and summary. `visitClient`
 * is converted before the merge, so the map holds an immutable value there and not a plain object.
 */
const answer = question.merge({
  type: 7,
  coverSummary: '出炉后马上震一下再倒扣，凉透才脱模。',
  likeNum: 12,
  visitClient: toImmutable({ likeNum: 1 }),
})
/**
 * Serves both CollectionCell samples: as it is with type 2 for a recipe, and with the type set to
 * 3 for a collection.
 */
const recipe = toImmutable<ContentItem>({
  ...commonFields,
  type: 2,
  link: '/recipe/1001',
  coverTitle: '草莓奶油蛋糕',
  coverSummary: '六道不费力的点心，周末下午就能做完，配一壶红茶刚刚好。',
  coverImage: getPictureUrl('birthday-cake.strawberry.1', '690X400'),
  clientImage: `${settings.imageUrl}/portrait.woman-light.1?200X200`,
})
/**
 * The base for both RecipeEntryCell samples. The one to tick adds `isEdited` and `isSelected`, and
 * a longer title to show how the cell copes with it.
 */
const recipeEntry = toImmutable<RecipeEntry>({
  key: 1,
  contentId: 1001,
  link: '/recipe/1001',
  coverTitle: '草莓奶油蛋糕',
  clientName: '小麦的厨房',
  coverImage: getPictureUrl('birthday-cake.strawberry.1'),
  material: [{ name: '低筋面粉' }, { name: '鸡蛋' }, { name: '草莓' }],
  collectNum: 12,
  dishNum: 3,
})
/**
 * `isFollow` is overwritten in each sample: the section maps over 0 and 1, and uses the number as
 * the React key, the index and the follow state.
 */
const client = toImmutable({
  key: 12,
  clientId: 12,
  name: '小麦的厨房',
  isFollow: 0,
  image: `${settings.imageUrl}/portrait.woman-light.1?200X200`,
})
/**
 * Takes the handler's name first and its argument later: `createMessageHandler('like')(1001)`
 * shows "like 1001". Where the argument is of no interest, the samples wrap it in an arrow
 * function and pass an empty string, so that whatever the component passes doesn't end up in the
 * message.
 */
const createMessageHandler = (name: string) => (value: unknown) => dialog.message(`${name} ${value}`)

export const ContentSection = () => (
  <View>
    <Example label="CourseStrip">
      <CourseStrip itemsData={courses} onPressMore={() => createMessageHandler('more')('')} />
    </Example>
    <Example label="CourseGridCell">
      <View style={styles.row}>
        {courses.take(2).map((course) => (
          <CourseGridCell key={course.get('key')} data={course} />
        ))}
      </View>
    </Example>
    <Example label="QuestionCell: a question, one without answers, answers">
      <QuestionCell data={question} />
      <QuestionCell data={question.merge({ keyword: '', answerNum: 0, recipeStepNums: 0 })} writeButtonHidden />
      <QuestionCell
        data={answer}
        clientId={12}
        like={createMessageHandler('like')}
        reward={createMessageHandler('reward')}
      />
      <QuestionCell data={answer} index={1} />
    </Example>
    <Example label="AnswerSearchCell">
      <AnswerSearchCell data={question} />
    </Example>
    <Example label="CollectionCell: a recipe, a collection">
      <CollectionCell data={recipe} index={0} />
      <CollectionCell data={recipe.set('type', 3)} index={1} />
    </Example>
    <Example label="RecipeEntryCell: to open, to tick">
      <RecipeEntryCell data={recipeEntry} choose={() => createMessageHandler('choose')('')} />
      <RecipeEntryCell
        data={recipeEntry.merge({
          isEdited: true,
          isSelected: true,
          coverTitle: '草莓奶油蛋糕，六寸，少糖，给妈妈的生日',
        })}
        select={createMessageHandler('select')}
      />
    </Example>
    <Example label="FollowClientCell">
      {[0, 1].map((isFollow) => (
        <FollowClientCell
          key={isFollow}
          index={isFollow}
          action={createMessageHandler('follow')}
          data={client.merge({ isFollow })}
        />
      ))}
    </Example>
    <Example label="ImageGrid">
      <View style={styles.grids}>
        {[1, 2, 3, 4, 5].map((count) => (
          <ImageGrid
            key={count}
            itemsData={toImmutable(images.slice(0, count))}
            singleImageScale="auto"
            singleImageProps={{ maxSize: { width: rpx(482), height: rpx(482) } }}
            fullWidthOfTwo
          />
        ))}
      </View>
    </Example>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  grids: { paddingHorizontal: rpx(30), gap: 12 },
})
