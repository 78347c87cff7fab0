import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseDishCard } from '@/components/content/CourseDishCard'
import { CourseDishItem } from '@/components/content/CourseDishItem'
import { type CourseHomework, toHomework } from '@/components/content/homework'
import { WantLearnPrompt } from '@/components/content/WantLearnPrompt'
import { TextButton } from '@/components/ui/TextButton'
import { dialog } from '@/core/dialog/dialog'
import { startModel } from '@/core/framework/createClass'
import { usePurchase } from '@/core/purchase/purchase'
import { settings } from '@/core/settings'
import { Text } from '@/core/style/Text'
import { toImmutable } from '@/core/util/immutable'
import { courseItem, lessonModel, type PayType } from '@/view/shared/lessonModel'
import { Specimen } from './Specimen'

const picture = (name: string) => `${settings.imageUrl}/scene.${name}?563X750`
const homework: CourseHomework = {
  contentId: 8101,
  clientId: 12,
  clientName: '小麦的厨房',
  clientImage: `${settings.imageUrl}/portrait.woman-light.1?200X200`,
  createTime: '2026-01-02 08:30:00',
  image: [picture('chiffon-vanilla.egg.7'), picture('bread.2'), picture('cookie.3')],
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
const commented = toImmutable(toHomework(homework))
const plain = toImmutable(
  toHomework({
    ...homework,
    contentId: 8102,
    image: [picture('bread.2')],
    likeNum: 0,
    visitClient: {},
    teacherComment: undefined,
  }),
)
const like = (key: unknown) => dialog.message(`like ${key}`)

/** What the pages of courses, their community and the live lessons share. */
export const CoursesSection = () => (
  <View>
    <Specimen label="A purchase">
      <PurchaseSpecimen courseId={8511} />
    </Specimen>
    <Specimen label="WantLearnPrompt">
      <WantLearnPrompt />
    </Specimen>
    <Specimen label="CourseDishCard">
      <View style={styles.grid}>
        {[commented, plain].map((data, index) => (
          <CourseDishCard key={index} data={data} index={index} like={like} />
        ))}
      </View>
    </Specimen>
    <Specimen label="CourseDishItem: in a list, on its own page">
      <CourseDishItem data={plain} like={like} />
      <CourseDishItem data={commented} like={like} />
      <CourseDishItem data={commented} like={like} isDetail onFollow={() => like('follow')} />
    </Specimen>
  </View>
)

const PAY_TYPES: PayType[] = ['wechat', 'ali', 'pqo']

function PurchaseSpecimen({ courseId }: { courseId: number }) {
  const [, redraw] = useState({})
  const [course] = useState(() =>
    startModel(lessonModel, { __url: `/lesson?contentId=${courseId}`, __update: () => redraw({}) }),
  )
  const { isBuying, isBought } = usePurchase(courseItem(courseId))
  const isKnown = course.course.getIn(['courseClient', 'isApply']) === 1
  return (
    <>
      <View style={styles.row}>
        {PAY_TYPES.map((type) => (
          <TextButton key={type} title={type} onPress={() => course.buy(type, () => dialog.message('购买成功'))} />
        ))}
        <TextButton title="fetch" onPress={() => course.fetch()} />
      </View>
      <Text style={styles.state}>
        {isBuying ? '购买中' : isBought ? '已付款' : '未购买'}，{isKnown ? '服务器已确认' : '服务器未确认'}
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row' },
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  state: { padding: 10, fontSize: 13, textAlign: 'center' },
})
