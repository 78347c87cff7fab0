import type { ReactNode } from 'react'
import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

interface PersonCardProps {
  clientId: number
  name: string
  image: string
  /** Shown below the name. */
  children: ReactNode
}

export const PersonCard = ({ clientId, name, image, children }: PersonCardProps) => (
  <Pressable style={styles.card} onPress={() => page.go(`/client/${clientId}`)}>
    <RoundImage image={image} width={85} />
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {children}
  </Pressable>
)

export const PersonStrip = ({ children }: { children: ReactNode }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.row}>
    {children}
  </ScrollView>
)

const GAP = 10

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { gap: GAP, paddingHorizontal: GAP, paddingVertical: GAP / 2 },
  card: {
    width: 135,
    minHeight: 175,
    padding: GAP,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  name: { marginTop: 12, marginBottom: 4, fontSize: 13, fontWeight: 'bold', color: common.color.defaultFontColor },
})
