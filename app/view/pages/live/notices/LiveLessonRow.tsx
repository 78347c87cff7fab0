import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { Text } from '@/core/style/Text'
import type { ImmutableRecord } from '@/core/util/immutable'

interface LiveLessonRowProps {
  data: ImmutableRecord<{ image: string; title: string; summary: string; link: string }>
  children: ReactNode
}

/** A row about a live lesson, in the lists of the user's messages and purchases. */
export const LiveLessonRow = ({ data, children }: LiveLessonRowProps) => (
  <Pressable style={styles.row} disabled={!data.get('link')} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('image')} width={75} scale={1} style={styles.cover} />
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.title}>
        {data.get('title')}
      </Text>
      <Text numberOfLines={1} style={styles.summary}>
        {data.get('summary')?.replace(/\s*\n\s*/g, ' ')}
      </Text>
      {children}
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginBottom: 1, padding: 13, backgroundColor: '#fff' },
  cover: { borderRadius: 4 },
  words: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: 16 },
  summary: { fontSize: 11, color: '#999' },
})
