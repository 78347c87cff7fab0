import { Image } from 'expo-image'
import { useRef } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { SearchInputBar } from '@/components/ui/SearchInputBar'
import { SearchPage } from '@/components/ui/SearchPage'
import type { ActionFunction } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { TextInput } from '@/core/style/TextInput'
import { searchPlaceholders } from '../searchKinds'
import { CourseResults } from './CourseResults'
import { RecipeOrQuestionResults } from './RecipeOrQuestionResults'
import type { SearchDetailController } from './SearchDetailController'
import { TAB_TITLES, TabMenu } from './TabMenu'

export type SearchDetailProps = ReturnType<SearchDetailController['render']> & {
  action: ActionFunction<SearchDetailController>
}

export function SearchDetailScreen(props: SearchDetailProps) {
  const { type, isLive, defaultValue, index, action } = props
  const field = useRef<Pick<TextInput, 'focus' | 'blur'>>(null)

  const submit = (keyword?: string) => {
    field.current?.blur()
    // Don't return the promise: the search button would be disabled until the results have loaded, and the user
    // couldn't start another search.
    action('fetchByKeyword', keyword)
  }
  const tabButton = () => (
    <Pressable
      accessibilityRole="button"
      style={styles.tab}
      onPress={() => page.showView(<TabMenu index={index} onSelect={(tab) => action('selectTab', tab)} />)}
    >
      <Text style={styles.tabTitle}>{TAB_TITLES[index]}</Text>
      <Image source={pictures.triangleDown} style={styles.icon} tintColor={colors.orangeA} />
    </Pressable>
  )

  return (
    <SearchPage
      field={
        <SearchInputBar
          ref={field}
          defaultValue={defaultValue}
          placeholder={isLive ? searchPlaceholders[type] : undefined}
          autoFocus={!defaultValue}
          onTextChange={(text) => action('onKeywordChange', text)}
          onSend={submit}
        />
      }
      right={isLive || type === 'recipe' ? { title: '搜索', onPress: () => submit() } : tabButton}
    >
      {isLive ? <CourseResults {...props} /> : <RecipeOrQuestionResults {...props} />}
    </SearchPage>
  )
}

const styles = StyleSheet.create({
  tab: { flexDirection: 'row', alignItems: 'center', height: 44, paddingHorizontal: 12 },
  tabTitle: { fontSize: 15, color: colors.orangeA },
  icon: { width: rpx(28), height: rpx(28) },
})
