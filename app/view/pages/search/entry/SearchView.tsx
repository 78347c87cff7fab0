import { StyleSheet, TouchableOpacity } from 'react-native'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { SearchPageWithButton } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { KeywordSection } from '../KeywordSection'
import { KeywordTags } from '../KeywordTags'
import { searchPlaceholders } from '../searchKinds'
import type { SearchController } from './SearchController'

export function SearchView({ type, defaultValue, lastestData, popularData, action }: PageProps<SearchController>) {
  return (
    <SearchPageWithButton
      placeholder={searchPlaceholders[type]}
      defaultValue={defaultValue}
      onSearch={(text) => action('fetchByKeyword', text)}
    >
      <PageScrollView keyboardDismissMode="on-drag">
        {lastestData.length > 0 && (
          <KeywordSection
            title="最近搜索"
            button={
              <TouchableOpacity accessibilityLabel="清除历史记录" hitSlop={15} onPress={() => action('clearHistory')}>
                <SignedImage source={images.new.trash} style={styles.clear} />
              </TouchableOpacity>
            }
          >
            <KeywordTags itemsData={lastestData} onPress={(keyword) => action('fetchByKeyword', keyword)} />
          </KeywordSection>
        )}
        {popularData.length > 0 && (
          <KeywordSection title="热门搜索">
            <KeywordTags itemsData={popularData} onPress={(keyword) => action('searchPopular', keyword)} />
          </KeywordSection>
        )}
      </PageScrollView>
    </SearchPageWithButton>
  )
}

const styles = StyleSheet.create({
  clear: { width: rpx(36), height: rpx(36), tintColor: '#999' },
})
