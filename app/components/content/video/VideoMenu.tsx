import type { ReactNode } from 'react'
import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

/** A menu that covers the right side of the video. */
export const VideoMenu = ({ onClose, children }: { onClose(): void; children: ReactNode }) => (
  <>
    <Pressable accessibilityLabel="关闭" style={StyleSheet.absoluteFill} onPress={onClose} />
    <ScrollView style={styles.panel} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </>
)

interface MenuOptionListProps {
  heading?: string
  titles: string[]
  chosen?: number
  onChoose(index: number): void
}

export const MenuOptionList = ({ heading, titles, chosen, onChoose }: MenuOptionListProps) => (
  <>
    {heading ? <Text style={styles.heading}>{heading}</Text> : null}
    {titles.map((title, index) => (
      <Pressable key={index} style={styles.choice} onPress={() => onChoose(index)}>
        <Text style={[styles.title, index === chosen && styles.chosen]}>{title}</Text>
      </Pressable>
    ))}
  </>
)

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    minWidth: 140,
    maxWidth: '90%',
    flexGrow: 0,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  content: { flexGrow: 1, justifyContent: 'center', paddingVertical: 10 },
  heading: { paddingHorizontal: 20, fontSize: 12, lineHeight: 30, color: '#999' },
  choice: { minHeight: 40, paddingHorizontal: 20, justifyContent: 'center' },
  title: { fontSize: 14, lineHeight: 20, color: '#fff' },
  chosen: { color: colors.orangeA },
})
