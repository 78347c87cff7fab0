import { EmptyList } from '@/components/ui/EmptyList'
import { ListView } from '@/components/ui/ListView'
import { getSearchListProps, SearchPageWithButton } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import { FaqCell } from './FaqCell'
import type { FaqSearchController } from './FaqSearchController'

export const FaqSearchView = ({ data, keyword, action }: PageProps<FaqSearchController>) => (
  <SearchPageWithButton placeholder="请输入问题关键字，如：开裂" onSearch={(text) => action('searchFaq', text)}>
    {data && (
      <ListView
        {...getSearchListProps(data)}
        cell={FaqCell}
        cellProps={{ keyword }}
        renderEmpty={() => <EmptyList text="暂无搜索结果" />}
      />
    )}
  </SearchPageWithButton>
)
