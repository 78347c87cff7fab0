import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SectionTitle } from '@/components/ui/SectionTitle'
import type { PageProps } from '@/core/framework/Views'
import type { PageState } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { MoodComposer } from './MoodComposer'
import { MoodFloorCell } from './MoodFloorCell'
import type { MoodShowController } from './MoodShowController'
import type { MoodShowEntry } from './moodTypes'
import { OwnMood } from './OwnMood'

export function MoodShowView({
  moodData,
  words,
  wordsLoading,
  allMoodData,
  clientImage,
  action,
}: PageProps<MoodShowController>) {
  const ownMood = moodData.first()
  return (
    <View style={styles.page}>
      <NavBar
        title="晒心情"
        left={{ type: 'back' }}
        right={{ title: '规则', onPress: () => page.go('/notice/10033') }}
      />
      <ListView
        {...getListProps(allMoodData)}
        cell={MoodFloorCell}
        renderHeader={() => (
          <View>
            {ownMood ? (
              <OwnMood data={ownMood} />
            ) : (
              <MoodComposer
                image={clientImage}
                words={words}
                loading={wordsLoading}
                joinMoodShow={(mood) => action('joinMoodShow', mood)}
              />
            )}
            <SectionTitle title={getListTitle(allMoodData)} />
          </View>
        )}
      />
    </View>
  )
}

function getListTitle(moods: PageState<MoodShowEntry>) {
  if (!moods.get('data').isEmpty()) return `大家的心情（${moods.get('count')}）`
  return moods.get('hasMore') ? '' : '快来踩第一层楼吧！'
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
})
