import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { Draft } from './clientDraftModel'

export const DraftCell = ({ data }: ListCellProps<Immutable<Draft>>) => (
  <Pressable style={styles.cell} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('coverImage')} width={common.size.width - 30} scale={0.58} style={styles.cover}>
      <View style={styles.veil}>
        <ScaleImage image={pictures.unfinished} width={100} />
      </View>
    </ScaleImage>
    <Text numberOfLines={1} style={styles.title}>
      {data.get('coverTitle')}
    </Text>
    <Text numberOfLines={1} style={styles.topic}>
      {data.get('communityName')}
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  cell: { paddingHorizontal: 15, paddingTop: 15 },
  cover: { borderRadius: 6 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  title: { marginTop: 10, fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: colors.black31 },
  topic: { fontSize: 13, lineHeight: 20, color: '#999' },
})
