import { Pressable, StyleSheet } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { TopTaskWinner } from '@/view/shared/signinTypes'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'

interface TopTaskWinnerRowProps {
  data: Immutable<TopTaskWinner>
  index: number
  lineHidden: boolean
}

export function TopTaskWinnerRow({ data, index, lineHidden }: TopTaskWinnerRowProps) {
  const clientId = data.get('clientId')
  if (!clientId) return null
  return (
    <Pressable style={[styles.row, !lineHidden && styles.line]} onPress={() => page.go(`/client/${clientId}`)}>
      <RoundImage image={data.get('clientImage')} width={rpx(90)} />
      {index === 0 && <SignedImage source={{ uri: getCheckInPictureUrl('firstWinner', 38, 48) }} style={styles.mark} />}
      <Text numberOfLines={1} style={styles.name}>
        {data.get('clientName')}
      </Text>
      <Text style={styles.point}>获得{data.get('point')}Mulbo</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: rpx(20),
    paddingHorizontal: rpx(30),
    backgroundColor: '#fff',
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.grayB },
  mark: { width: rpx(38), height: rpx(48), marginLeft: rpx(20) },
  name: { flex: 1, marginHorizontal: rpx(20), fontSize: rpx(28), color: colors.black31 },
  point: { fontSize: rpx(26), color: '#999' },
})
