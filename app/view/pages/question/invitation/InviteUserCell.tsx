import { Pressable, StyleSheet } from 'react-native'
import { ExpertBadge } from '@/components/content/ExpertBadge'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { TextButton } from '@/components/ui/TextButton'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { Invitee } from './questionInviteAnswerModel'

/** `action` sends the invitation. */
export const InviteUserCell = ({ data, action }: ListCellProps<Immutable<Invitee>, (key: RowKey) => void>) => (
  <Pressable style={styles.row} onPress={() => page.go(`/client/${data.get('clientId')}`)}>
    <RoundImage image={data.get('image')} width={rpx(80)} />
    <Text numberOfLines={1} style={styles.name}>
      {data.get('name')}
    </Text>
    <ExpertBadge isMaster={data.get('isMaster')} />
    <TextButton
      title="邀请"
      highlight={Boolean(data.get('isInvite'))}
      highlightTitle="已邀请"
      style={styles.button}
      onPress={() => action(data.get('key'))}
    />
  </Pressable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(20), padding: rpx(30), backgroundColor: '#fff' },
  name: { flexShrink: 1, maxWidth: rpx(350), fontSize: rpx(30), color: colors.black31 },
  button: { width: rpx(120), marginLeft: 'auto' },
})
