import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { PreviewImage } from '@/components/content/PreviewImage'
import type { ListCellProps } from '@/components/ui/ListView'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'

export interface ReplyCellProps extends ListCellProps<ImmutableActivityEntry> {
  /** Kind of the activity: one of `ActivityAwardTypeEnum`. */
  type: number
  /** Whether the list shows the user's own replies. */
  isOwn?: boolean
}

/** Row for a reply with a picture. */
export const ReplyCell = ({ data }: ReplyCellProps) => (
  <ReplyLayout data={data} showFloor>
    <View style={styles.line}>
      <Text style={styles.text}>{data.get('coverSummary')}</Text>
      <PreviewImage image={data.get('coverImage') ?? ''} width={50} scale={1} watermark={false} />
    </View>
  </ReplyLayout>
)

/** Row for a reply without a picture: a text, a guessed number or an application. */
export const FloorReplyCell = ({ data, type, isOwn }: ReplyCellProps) => (
  <ReplyLayout data={data} showFloor={type === Kind.TEXT_REPLY}>
    <Text style={styles.text}>
      {data.get('coverSummary')}
      {type === Kind.POINT_RANK_APPLY && (
        <>
          ,目前Mulbo<Text style={styles.accent}>{data.get('point') ?? 0}</Text>
        </>
      )}
    </Text>
    {type === Kind.GUESS_NUMBER && isOwn && (
      <Text style={styles.accent}>
        {data.get('isShowTip') === 1 ? `提示：${data.get('tip')}` : '分享到朋友圈即可看到提示噢'}
      </Text>
    )}
  </ReplyLayout>
)

interface ReplyLayoutProps {
  data: ImmutableActivityEntry
  /** Whether to show the position of the reply, e.g. "3楼" for the third one. */
  showFloor: boolean
  children: ReactNode
}

const ReplyLayout = ({ data, showFloor, children }: ReplyLayoutProps) => (
  <View style={styles.row}>
    <Avatar clientId={data.get('clientId')} name={data.get('clientName')} image={data.get('clientImage')} width={38} />
    <View style={styles.words}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {data.get('clientName')}
        </Text>
        {showFloor && <Text style={styles.floor}>{data.get('floorNum')}楼</Text>}
      </View>
      {children}
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 10,
    marginBottom: 1,
    paddingVertical: 12,
    paddingHorizontal: 13,
    backgroundColor: '#fff',
  },
  words: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', gap: 10 },
  name: { flex: 1, fontSize: 13, color: '#666' },
  floor: { flexShrink: 0, fontSize: 12, color: '#999' },
  text: { flexGrow: 1, flexShrink: 1, fontSize: 14, lineHeight: 20 },
  accent: { color: common.color.themeColor },
})
