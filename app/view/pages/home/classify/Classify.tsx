import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoadingOrError } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { SearchBar } from '@/components/ui/SearchBar'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import { Container } from '@/core/style/Container'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { ClassifyList } from './ClassifyList'
import { useClassifyModel } from './ClassifyModel'
import { ClassifyNav } from './ClassifyNav'

const RECOMMENDED_ENTRY_KEY = 'recommend'

/** The page with all recipe categories: main categories on the left, subcategories of the selected one on the right. */
export function Classify() {
  const model = useClassifyModel()
  const { data, recommend } = model.categories
  const [selectedKey, setSelectedKey] = useState(RECOMMENDED_ENTRY_KEY)
  useEffect(() => void model.fetch(), [model])

  const entries = [
    { key: RECOMMENDED_ENTRY_KEY, name: '推荐', groups: recommend ?? [] },
    ...(data ?? []).map(({ classifyId, name, list }) => ({ key: String(classifyId), name, groups: list })),
  ]
  // Select the first entry if the selected category no longer exists after reloading.
  const current = Math.max(
    0,
    entries.findIndex(({ key }) => key === selectedKey),
  )

  return (
    <Container style={styles.page}>
      <NavBar
        left={{ type: 'back' }}
        title={() => <SearchBar placeholder="搜索食谱/材料/问题/达人" style={styles.search} />}
        right={() => null}
      />
      <LazyNavContainer>
        {data && recommend ? (
          <View style={styles.panes}>
            <ClassifyNav data={entries} current={current} onChange={({ key }) => setSelectedKey(key)} />
            <PageScrollView key={entries[current].key} style={styles.groups} showsVerticalScrollIndicator={false}>
              {entries[current].groups.map((group) => (
                <ErrorBoundary key={group.classifyId}>
                  <Text style={styles.title}>{group.name}</Text>
                  <ClassifyList data={group} />
                </ErrorBoundary>
              ))}
            </PageScrollView>
          </View>
        ) : (
          <LoadingOrError {...model.loading} />
        )}
      </LazyNavContainer>
    </Container>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff' },
  search: { flex: 1, marginRight: rpx(30) },
  panes: { flex: 1, flexDirection: 'row' },
  groups: { flex: 1 },
  title: { margin: rpx(30), fontSize: rpx(24), lineHeight: rpx(34), fontWeight: 'bold', color: colors.black31 },
})
