import { Pressable, StyleSheet, View } from 'react-native'
import { EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import { MarkedSectionTitle } from '@/components/ui/MarkedSectionTitle'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { format, parseByFormat } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import type { GuideBlockEntry, GuideBlockEntryList } from './guideTypes'
import { LearnerCount } from './LearnerCount'

type LiveLessonData = Immutable<GuideBlockEntry>

/** A list of upcoming live lessons. */
export const LiveListBlock = ({ title, itemsData }: { title: string; itemsData: GuideBlockEntryList }) => (
  <>
    <MarkedSectionTitle title={title} />
    {itemsData.map((item, index) => (
      <Pressable
        key={item.get('key')}
        style={[styles.row, index > 0 && styles.line]}
        onPress={() => page.go(item.get('link'))}
      >
        <ScaleImage image={item.get('image')} width={150} scale={100 / 150} style={styles.cover} />
        <View style={styles.facts}>
          <Text numberOfLines={2} style={styles.title}>
            {item.get('title')}
          </Text>
          <View style={styles.terms}>
            <AccessLabel item={item} />
            <LearnerCount buyNum={item.get('buyNum')} />
          </View>
          <Text numberOfLines={1} style={styles.time}>
            {[item.get('degreeTitle'), formatBeginTime(item)].filter(Boolean).join('/')}
          </Text>
        </View>
      </Pressable>
    ))}
  </>
)

function AccessLabel({ item }: { item: LiveLessonData }) {
  switch (item.get('liveType')) {
    case EducationCourseLiveTypeEnum.PUBLIC:
      return <Text style={[styles.price, styles.free]}>免费</Text>
    case EducationCourseLiveTypeEnum.ENCRYPTION:
      return <SignedImage source={pictures.passwordIcon} accessibilityLabel="需要密码" style={styles.icon} />
    default:
      return <Text style={styles.price}>￥{item.get('price')}</Text>
  }
}

function formatBeginTime(item: LiveLessonData) {
  const time = item.get('beginTime')
  return time && format(parseByFormat('yyyy-MM-dd hh:mm:ss', time), 'yyyy-MM-dd hh:mm')
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginHorizontal: 13, paddingVertical: 13 },
  line: { borderTopWidth: 1, borderTopColor: colors.grayB },
  cover: { borderRadius: rpx(8) },
  facts: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: rpx(30), lineHeight: rpx(42), fontWeight: 'bold', color: colors.black31 },
  terms: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  price: { fontSize: rpx(28), color: common.color.themeColor },
  free: { color: colors.greenA },
  icon: { width: rpx(32), height: rpx(32) },
  time: { fontSize: rpx(22), color: common.color.lightgrayFontColor },
})
