import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { leaveForm } from '@/core/dialog/confirmLeaving'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
import { useUnsent } from '@/core/sending/unsent'
import { NavBar } from './NavBar'

interface FormPanelProps {
  title: string
  /** The user would lose something: whatever leaves the form asks once. */
  isChanged: boolean
  close(): void
  children: ReactNode
}

/** A form that covers its page, for a change of what stands already. */
export function FormPanel({ title, isChanged, close, children }: FormPanelProps) {
  const leave = () => leaveForm(isChanged, close)
  useUnsent(isChanged)
  return (
    <BackHandlerContainer onBack={leave}>
      <View style={styles.panel}>
        <NavBar title={title} left={{ type: 'back', onPress: leave }} />
        {children}
      </View>
    </BackHandlerContainer>
  )
}

const styles = StyleSheet.create({ panel: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' } })
