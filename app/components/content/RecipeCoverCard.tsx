import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { ContentCellProps } from './contentItem'

interface RecipeCoverCardProps extends ContentCellProps {
  /** Short text to the right of the author's name. */
  note?: string
  /** Rendered on top of the card, e.g. an edit button in its corner. */
  children?: ReactNode
}

export const RecipeCoverCard = ({ data, index, note, children }: RecipeCoverCardProps) => (
  <Pressable style={[styles.card, index === 0 && styles.first]} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('coverImage')} width={rpx(690)} scale={0.58} style={styles.cover} />
    <Text numberOfLines={1} style={styles.title}>
      {data.get('coverTitle')}
    </Text>
    <View style={styles.author}>
      <RoundImage image={data.get('clientImage')} width={rpx(40)} />
      <Text numberOfLines={1} style={styles.name}>
        {data.get('clientName')}
      </Text>
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
    {children}
  </Pressable>
)

const RADIUS = rpx(12)

const styles = StyleSheet.create({
  card: {
    width: rpx(690),
    marginBottom: rpx(30),
    alignSelf: 'center',
    borderRadius: RADIUS,
    backgroundColor: '#fff',
    ...common.shadowStyle,
  },
  first: { marginTop: rpx(30) },
  // The card's border makes its inside narrower than the card.
  cover: { width: '100%', borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  title: {
    marginTop: rpx(20),
    marginHorizontal: rpx(24),
    fontSize: rpx(32),
    lineHeight: rpx(45),
    fontWeight: 'bold',
    color: colors.black31,
  },
  author: { flexDirection: 'row', alignItems: 'center', marginVertical: rpx(16), marginHorizontal: rpx(24) },
  name: { flex: 1, marginLeft: rpx(12), fontSize: rpx(24), color: '#999' },
  note: { fontSize: rpx(24), color: '#999' },
})
