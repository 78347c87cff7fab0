import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import { FilledButton } from './FilledButton'
import { ModalFrame } from './ModalFrame'

export interface TitledModalProps extends OverlayProps {
  title?: string
  children?: ReactNode
}

export const TitledModal = ({ title, children, _viewNode }: TitledModalProps) => (
  <ModalFrame>
    <Text style={styles.title}>{title}</Text>
    <ScrollView style={styles.body} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    <FilledButton title="确定" style={styles.button} onPress={() => overlays.hideView(_viewNode)} />
  </ModalFrame>
)

const styles = StyleSheet.create({
  title: { marginTop: 22, marginBottom: 10, fontSize: 18, color: colors.orangeB, textAlign: 'center' },
  body: { flex: 1 },
  content: { paddingTop: 10 },
  button: { marginBottom: 20, marginHorizontal: 20 },
})
