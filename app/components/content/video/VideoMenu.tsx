import type { ReactNode } from 'react'
import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

/** A panel over the right side of the video. A tap beside it closes it. */
export const VideoMenu = ({ onClose, children }: { onClose(): void; children: ReactNode }) => (
  <>
    <Pressable accessibilityLabel="关闭" style={StyleSheet.absoluteFill} onPress={onClose} />
    <ScrollView style={styles.panel} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </>
)

interface ChoiceProps {
  title: string
  isChosen: boolean
  onPress(): void
}

export const Choice = ({ title, isChosen, onPress }: ChoiceProps) => (
  <Pressable style={styles.choice} onPress={onPress}>
    <Text style={[styles.title, isChosen && styles.chosen]}>{title}</Text>
  </Pressable>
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
  choice: { minHeight: 40, paddingHorizontal: 20, justifyContent: 'center' },
  title: { fontSize: 14, lineHeight: 20, color: '#fff' },
  chosen: { color: colors.orangeA },
})
