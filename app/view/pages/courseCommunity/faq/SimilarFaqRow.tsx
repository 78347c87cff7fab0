import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { analyseModule } from '@/core/errors/analyseModule'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { decodeXml } from '@/core/util/decodeXml'
import type { Faq } from './courseFaq'

interface SimilarFaqRowProps extends Pick<ListCellProps<Faq>, 'data'> {
  /** Whether the row is in `SimilarFaqAlert`, where it has a label that invites the user to open the question. */
  isInAlert?: boolean
}

/** An existing question that is similar to the one that the user is about to ask. */
export function SimilarFaqRow({ data, isInAlert }: SimilarFaqRowProps) {
  const likeNum = data.get('likeNum')
  const open = () => {
    page.go(data.get('link'))
    analyseModule.trackEventWithMap(
      isInAlert ? 'pl_faqlist_edit_recommend_modal' : 'pl_faqlist_edit_recommend_bottom',
      { contentId: String(data.get('key')), educationCourseId: String(data.get('educationCourseId')) },
    )
  }
  return (
    <Pressable style={styles.row} onPress={open}>
      <Text numberOfLines={2} style={styles.question}>
        {decodeXml(data.get('questionText'))}
      </Text>
      <View style={styles.foot}>
        <Text style={styles.likes}>{likeNum ? `${likeNum}人点赞` : ''}</Text>
        {isInAlert && <Text style={styles.look}>去看看</Text>}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    gap: rpx(12),
    paddingVertical: rpx(24),
    marginHorizontal: rpx(36),
    borderBottomWidth: 1,
    borderColor: '#E6E6E6',
  },
  question: { fontSize: rpx(30), lineHeight: rpx(42), fontWeight: 'bold', color: colors.black31 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  likes: { fontSize: rpx(26), color: '#999' },
  look: {
    paddingVertical: rpx(8),
    paddingHorizontal: rpx(20),
    borderRadius: rpx(26),
    overflow: 'hidden',
    fontSize: rpx(26),
    fontWeight: 'bold',
    color: colors.orangeB,
    backgroundColor: '#E98B711A',
  },
})
