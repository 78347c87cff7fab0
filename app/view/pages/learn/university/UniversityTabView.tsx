import { StyleSheet, View } from 'react-native'
import { LoadingOrError } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { UniversityScreen } from './UniversityScreen'
import type { UniversityTabController } from './UniversityTabController'

export function UniversityTabView(props: PageProps<UniversityTabController>) {
  const { isHome, isLoaded, loading } = props
  return (
    <LazyNavContainer>
      <NavBar
        left={isHome ? () => <View style={styles.space} /> : { type: 'back' }}
        title={() => (
          <SearchBar placeholder="搜索课程" style={styles.search} onPress={() => page.go('/search?type=live')} />
        )}
        right={{
          title: '我的课程',
          titleStyle: styles.own,
          onPress: () => page.go('/live/client/course'),
        }}
      />
      {isLoaded ? <UniversityScreen {...props} /> : <LoadingOrError {...loading} />}
    </LazyNavContainer>
  )
}

const styles = StyleSheet.create({
  space: { width: rpx(30) },
  search: { flex: 1 },
  own: { fontWeight: 'bold' },
})
