import { StyleSheet, View } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { MedalLibraryController } from './MedalLibraryController'
import { MedalTile } from './MedalTile'
import type { MedalSection } from './medalTypes'

export function MedalLibraryView({ medalData }: PageProps<MedalLibraryController>) {
  return (
    <View style={styles.page}>
      <NavBar title="我的勋章" left={{ type: 'back' }} />
      <PageScrollView contentContainerStyle={styles.content}>
        {medalData.isEmpty() && <EmptyList />}
        {medalData.map((section, index) => (
          <ErrorBoundary key={index}>
            <Section data={section} />
          </ErrorBoundary>
        ))}
      </PageScrollView>
    </View>
  )
}

const Section = ({ data }: { data: Immutable<MedalSection> }) => (
  <View style={styles.section}>
    <Text style={styles.title}>
      {data.get('title')}
      <Text style={styles.count}>(已获得{data.get('num')}枚)</Text>
    </Text>
    <View style={styles.medals}>
      {data.get('data').map((medal) => (
        <MedalTile key={medal.get('medalId')} medal={medal} />
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  content: { paddingBottom: 15 },
  section: { marginTop: 15, paddingTop: 15, paddingBottom: 25, backgroundColor: '#fff', ...common.shadowStyle },
  title: { marginLeft: 25, fontSize: 16, color: colors.black31 },
  count: { fontSize: 14, color: '#999' },
  medals: { flexDirection: 'row', flexWrap: 'wrap' },
})
