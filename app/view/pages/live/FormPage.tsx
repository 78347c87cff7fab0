import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar, type NavBarButton } from '@/components/ui/NavBar'
import { useFinish } from '@/components/ui/useFinish'

interface FormPageProps {
  title: string
  /** In place of one step back. */
  onBack?(): void
  right?: NavBarButton
  buttonTitle: string
  /** Runs once the pictures on the page are stored. Until its promise settles the button takes no taps. */
  onSubmit(): unknown
  children: ReactNode
}

/** A page on which a teacher writes: fields one below the other, and the button that leads on. */
export function FormPage({ title, onBack, right, buttonTitle, onSubmit, children }: FormPageProps) {
  // Such a page may lead on, save or publish.
  const [submit] = useFinish(onSubmit, '')
  return (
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
      <BottomButton title={buttonTitle} onPress={submit} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  fields: { gap: 14, padding: 13 },
})
