import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar, type NavBarButton } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface FormPageProps {
  title: string
  right?: NavBarButton
  children: ReactNode
}

export const FormPage = ({ title, right, children }: FormPageProps) => (
  <View style={styles.page}>
    <NavBar left={{ type: 'back' }} right={right && { titleStyle: styles.link, ...right }} />
    <PageScrollView contentContainerStyle={styles.content}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </PageScrollView>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  link: { color: colors.orangeB },
  content: { flexGrow: 1, paddingHorizontal: rpx(30) },
  title: { marginTop: rpx(80), marginBottom: rpx(50), fontSize: rpx(54), fontWeight: 'bold', color: colors.black31 },
})
