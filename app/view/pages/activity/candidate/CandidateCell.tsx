import { Pressable, StyleSheet } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { ActivityRow } from '@/view/shared/activity'
import { SupportButton } from '../SupportButton'

const WIDTH = common.size.width - 26

/** A shortlisted recipe with the button that votes for it. */
export const CandidateCell = ({ data, action }: ListCellProps<ActivityRow, (key: number) => void>) => (
  <Pressable style={styles.card} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('coverImage')} width={WIDTH} scale={175 / WIDTH} />
    <Text style={styles.title}>{data.get('coverTitle')}</Text>
    <Text numberOfLines={2} style={styles.summary}>
      {data.get('coverSummary')}
    </Text>
    <SupportButton data={data} vote={action} />
  </Pressable>
)

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, paddingVertical: 15, paddingHorizontal: 13 },
  title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  summary: { fontSize: 13, lineHeight: 19, color: '#999', textAlign: 'center' },
})
