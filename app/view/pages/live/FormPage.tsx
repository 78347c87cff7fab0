import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar, type NavBarButton } from '@/components/ui/NavBar'

interface FormPageProps {
  title: string
  /** In place of one step back. */
  onBack?(): void
  right?: NavBarButton
  buttonTitle: string
  /** Until its promise settles the button takes no taps. */
  onSubmit(): unknown
  children: ReactNode
}

/** A page on which a teacher writes: fields one below the other, and the button that leads on. */
export const FormPage = ({ title, onBack, right, buttonTitle, onSubmit, children }: FormPageProps) => (
  <View style={styles.page}>
    <NavBar title={title} left={{ type: 'back', onPress: onBack }} right={right} />
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.fields}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
    <BottomButton title={buttonTitle} onPress={onSubmit} />
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  fields: { gap: 14, padding: 13 },
})
