import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLeaveForm } from '@/core/dialog/confirmLeaving'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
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
  const leave = useLeaveForm(isChanged, close)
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
