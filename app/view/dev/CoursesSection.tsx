/*
 * Renders the prompt for wanted lessons and the homework cards for the `courses` entry of the
 * `/dev` page. One homework in the `CourseHomework` shape is the source of all cards:
 * `toHomeworkItem` converts it, once complete and once with its optional parts removed, and
 * `toImmutable` wraps the results. Both are built when the module loads, so every render passes
 * the same objects to the cards.
 */
import { StyleSheet, View } from 'react-native'
import { CourseDishCard } from '@/components/content/CourseDishCard'
import { CourseDishItem } from '@/components/content/CourseDishItem'
import { type CourseHomework, toHomeworkItem } from '@/components/content/homework'
import { WantLearnPrompt } from '@/components/content/WantLearnPrompt'
import { dialog } from '@/core/panel/dialog'
import { settings } from '@/core/settings'
import { toImmutable } from '@/core/util/immutable'
import { Example } from './Example'

const getPictureUrl = (name: string) => `${settings.imageUrl}/scene.${name}?563X750`
/**
 * The full case: three pictures, a like by the visitor and a teacher's comment. Changes here also
 * reach the reduced variant, except in the fields that it overrides.
 */
const homework: CourseHomework = {
  contentId: 8101,
  clientId: 12,
  clientName: '小麦的厨房',
  clientImage: `${settings.imageUrl}/portrait.woman-light.1?200X200`,
  createTime: '2026-01-02 08:30:00',
  image: [getPictureUrl('chiffon-vanilla.egg.7'), getPictureUrl('bread.2'), getPictureUrl('cookie.3')],
  introduce: '按第三节的手法重新翻拌，果然长高了，切面的气孔也比上次均匀多了。',
  likeNum: 12,
  visitClient: { likeNum: 1 },
  teacherComment: {
    text: '翻拌到位了，下次倒扣要等凉透。',
    coverSummary: '翻拌到位了',
    clientImage: `${settings.imageUrl}/portrait.woman-cook-light.1?200X200`,
  },
  educationCourseId: 8511,
  courseTitle: '从零开始做戚风：一次讲透打发与翻拌',
  teacherName: '阿泽老师',
}
const homeworkWithComment = toImmutable(toHomeworkItem(homework))
/**
 * The sparse case: one picture, no likes and no teacher's comment. `teacherComment` has to be set
 * to undefined explicitly, because the spread would otherwise carry the comment over. The
 * different `contentId` keeps the two items apart.
 */
const homeworkWithoutComment = toImmutable(
  toHomeworkItem({
    ...homework,
    contentId: 8102,
    image: [getPictureUrl('bread.2')],
    likeNum: 0,
    visitClient: {},
    teacherComment: undefined,
  }),
)
/**
 * Shows what the card passes to `like`. The detail sample also uses it for `onFollow`, where the
 * message reads "like follow".
 */
const showLikeMessage = (key: unknown) => dialog.message(`like ${key}`)

export const CoursesSection = () => (
  <View>
    <Example label="WantLearnPrompt">
      <WantLearnPrompt />
    </Example>
    <Example label="CourseDishCard">
      <View style={styles.grid}>
        {[homeworkWithComment, homeworkWithoutComment].map((data, index) => (
          <CourseDishCard key={index} data={data} index={index} like={showLikeMessage} />
        ))}
      </View>
    </Example>
    <Example label="CourseDishItem: in a list, on its own page">
      <CourseDishItem data={homeworkWithoutComment} like={showLikeMessage} />
      <CourseDishItem data={homeworkWithComment} like={showLikeMessage} />
      <CourseDishItem
        data={homeworkWithComment}
        like={showLikeMessage}
        isDetail
        onFollow={() => showLikeMessage('follow')}
      />
    </Example>
  </View>
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row' },
})
