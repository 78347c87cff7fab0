import { StyleSheet, View } from 'react-native'
import { HtmlNoticeDialog } from '@/components/content/HtmlNoticeDialog'
import { EmptyList } from '@/components/ui/EmptyList'
import { NavBar } from '@/components/ui/NavBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { Boundary } from '@/core/errors/Boundary'
import { Views } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { MedalLibraryController } from './MedalLibraryController'
import { MedalTile } from './MedalTile'
import type { Medal } from './medalTypes'

/** All medals, those of the user in colour. */
export const MedalLibraryView = Views.createClass<MedalLibraryController>()({
  onMedalPress(medal: Immutable<Medal>) {
    page.showView(<HtmlNoticeDialog title={medal.get('name')} html={medal.get('description')} />)
  },

  render() {
    const { medalData } = this.props
    return (
      <View style={styles.page}>
        <NavBar title="我的勋章" left={{ type: 'back' }} />
        <ScrollPage contentContainerStyle={styles.content}>
          {medalData.isEmpty() && <EmptyList />}
          {medalData.map((section, place) => (
            <Boundary key={place}>
              {() => (
                <View style={styles.section}>
                  <Text style={styles.title}>
                    {section.get('title')}
                    <Text style={styles.count}>(已获得{section.get('num')}枚)</Text>
                  </Text>
                  <View style={styles.medals}>
                    {section.get('data').map((medal) => (
                      <MedalTile key={medal.get('medalId')} medal={medal} onPress={this.onMedalPress} />
                    ))}
                  </View>
                </View>
              )}
            </Boundary>
          ))}
        </ScrollPage>
      </View>
    )
  },
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  content: { paddingBottom: 15 },
  section: { marginTop: 15, paddingTop: 15, paddingBottom: 25, backgroundColor: '#fff', ...common.shadowStyle },
  title: { marginLeft: 25, fontSize: 16, color: colors.black31 },
  count: { fontSize: 14, color: '#999' },
  medals: { flexDirection: 'row', flexWrap: 'wrap' },
})
