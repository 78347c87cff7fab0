import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
import { KeyboardSpacer } from './KeyboardSpacer'
import { NavBar } from './NavBar'

interface FullScreenFormProps {
  title: string
  /** Called when the user goes back. See `useSheetDraft`. */
  leave(): void
  children: ReactNode
}

/** Covers the whole screen with a form for editing existing data. */
export const FullScreenForm = ({ title, leave, children }: FullScreenFormProps) => (
  <BackHandlerContainer onBack={leave}>
    <View style={styles.panel}>
      <NavBar title={title} left={{ type: 'back', onPress: leave }} />
      {children}
      <KeyboardSpacer />
    </View>
  </BackHandlerContainer>
)

const styles = StyleSheet.create({ panel: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' } })
