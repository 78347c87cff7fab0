import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar, type NavBarButton } from '@/components/ui/NavBar'
import { useSubmitAfterUploads } from '@/components/ui/useSubmitAfterUploads'

interface FormPageProps {
  title: string
  /** Called when the user taps the back button in the title bar. By default, the button closes the page. */
  onBack?(): void
  right?: NavBarButton
  buttonTitle: string
  /**
   * Called after a tap on the submit button, once all pictures on the page are uploaded. Further taps are ignored until
   * the returned promise settles.
   */
  onSubmit(): unknown
  children: ReactNode
}

/** Layout of the pages on which teachers create and edit live lessons and series. */
export function FormPage({ title, onBack, right, buttonTitle, onSubmit, children }: FormPageProps) {
  // If a picture can't be uploaded, the user is asked whether to continue without it. The second argument is the verb
  // in this question. It's empty because the default, "发布" (publish), doesn't fit all of these forms.
  const [submit] = useSubmitAfterUploads(onSubmit, '')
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
