import { StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { Views } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { MoodComposer } from './MoodComposer'
import { MoodFloorCell } from './MoodFloorCell'
import type { MoodShowController } from './MoodShowController'
import { OwnMood } from './OwnMood'

export const MoodShowView = Views.createClass<MoodShowController>()({
  chooseTitle() {
    const { allMoodData } = this.props
    if (!allMoodData.get('data').isEmpty()) return `大家的心情（${allMoodData.get('count')}）`
    return allMoodData.get('hasMore') ? '' : '快来踩第一层楼吧！'
  },

  renderHeader() {
    const { moodData, words, wordsLoading, clientImage } = this.props
    const ownMood = moodData.first()
    return (
      <View>
        {ownMood ? (
          <OwnMood data={ownMood} />
        ) : (
          <MoodComposer
            image={clientImage}
            words={words}
            loading={wordsLoading}
            joinMoodShow={(mood) => this.action('joinMoodShow', mood)}
          />
        )}
        <SectionTitle title={this.chooseTitle()} />
      </View>
    )
  },

  render() {
    return (
      <View style={styles.page}>
        <NavBar
          title="晒心情"
          left={{ type: 'back' }}
          right={{ title: '规则', onPress: () => page.go('/notice/10033') }}
        />
        <ListView {...listProps(this.props.allMoodData)} cell={MoodFloorCell} renderHeader={this.renderHeader} />
      </View>
    )
  },
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
})
