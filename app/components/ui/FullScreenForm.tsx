import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useConfirmedClose } from '@/core/dialog/confirmLeaving'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
import { KeyboardSpacer } from './KeyboardSpacer'
import { NavBar } from './NavBar'

interface FullScreenFormProps {
  title: string
  /** Whether there are unsaved changes. If so, the user is asked to confirm before the form closes. */
  isChanged: boolean
  close(): void
  children: ReactNode
}

/** Covers the whole screen with a form for editing existing data. */
export function FullScreenForm({ title, isChanged, close, children }: FullScreenFormProps) {
  const leave = useConfirmedClose(isChanged, close)
  return (
    <BackHandlerContainer onBack={leave}>
      <View style={styles.panel}>
        <NavBar title={title} left={{ type: 'back', onPress: leave }} />
        {children}
        <KeyboardSpacer />
      </View>
    </BackHandlerContainer>
  )
}

const styles = StyleSheet.create({ panel: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' } })
