import { Image } from 'expo-image'
import { useRef } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { SearchInputBar } from '@/components/ui/SearchInputBar'
import { SearchPage } from '@/components/ui/SearchPage'
import type { ActionOf } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { TextInput } from '@/core/style/TextInput'
import { placeholders } from '../searchKinds'
import { CourseResults } from './CourseResults'
import { RecipeResults } from './RecipeResults'
import type { SearchDetailController } from './SearchDetailController'
import { TABS, TabMenu } from './TabMenu'

export type SearchDetailProps = ReturnType<SearchDetailController['render']> & {
  action: ActionOf<SearchDetailController>
}

/** A search field above what it has found. */
export function SearchDetailScreen(props: SearchDetailProps) {
  const { type, isLive, defaultValue, index, action } = props
  const field = useRef<Pick<TextInput, 'focus' | 'blur'>>(null)

  const submit = (keyword?: string) => {
    field.current?.blur()
    // Nothing waits for it: the next search can begin at any time.
    action('fetchByKeyword', keyword)
  }
  const tabButton = () => (
    <Pressable
      accessibilityRole="button"
      style={styles.tab}
      onPress={() => page.showView(<TabMenu index={index} onSelect={(tab) => action('selectTab', tab)} />)}
    >
      <Text style={styles.tabTitle}>{TABS[index]}</Text>
      <Image source={pictures.triangleDown} style={styles.icon} tintColor={colors.orangeA} />
    </Pressable>
  )

  return (
    <SearchPage
      field={
        <SearchInputBar
          ref={field}
          defaultValue={defaultValue}
          placeholder={isLive ? placeholders[type] : undefined}
          autoFocus={!defaultValue}
          onTextChange={(text) => action('onKeywordChange', text)}
          onSend={submit}
        />
      }
      right={isLive || type === 'recipe' ? { title: '搜索', onPress: () => submit() } : tabButton}
    >
      {isLive ? <CourseResults {...props} /> : <RecipeResults {...props} />}
    </SearchPage>
  )
}

const styles = StyleSheet.create({
  tab: { flexDirection: 'row', alignItems: 'center', height: 44, paddingHorizontal: 12 },
  tabTitle: { fontSize: 15, color: colors.orangeA },
  icon: { width: rpx(28), height: rpx(28) },
})
