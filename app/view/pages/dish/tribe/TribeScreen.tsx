import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import type { ContentItem } from '@/components/content/contentItem'
import { FeedCell, type FeedCellActions } from '@/components/content/FeedCell'
import { NewCommentModal } from '@/components/content/NewCommentModal'
import { EmptyList } from '@/components/ui/EmptyList'
import { getListProps, type ListCellProps } from '@/components/ui/ListView'
import { LoadingOrError } from '@/components/ui/Loading'
import { TabBar } from '@/components/ui/TabBar'
import { TabbedList } from '@/components/ui/TabbedList'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { pictures } from '@/core/style/pictures'
import type { Immutable } from '@/core/util/immutable'
import { NewPostButton, newPostButtonPaddingStyle } from '../topic/NewPostButton'
import { TopicNavBar } from '../topic/TopicNavBar'
import { TribeArticleCell, TribeVideoCell } from './TribeCells'
import type { TribeController } from './TribeController'
import { TribeTabGrid } from './TribeTabGrid'
import { TribeTalents } from './TribeTalents'
import type { TribeSort, TribeTab } from './tribeModel'

interface TribeTabConfig {
  type: TribeTab
  title: string
  icon: number
  cell: ComponentType<ListCellProps<Immutable<ContentItem>, FeedCellActions>>
  /** True if the tab has no switch between the newest and the most popular posts. */
  hasSingleOrder?: boolean
}

const TABS: TribeTabConfig[] = [
  { type: 'dish', title: '作品', icon: pictures.tribeDishIcon, cell: FeedCell },
  { type: 'recipe', title: '食谱', icon: pictures.tribeRecipeIcon, cell: FeedCell },
  { type: 'video', title: '视频', icon: pictures.tribeVideoIcon, cell: TribeVideoCell },
  { type: 'talent', title: '达人', icon: pictures.tribeTalentIcon, cell: FeedCell, hasSingleOrder: true },
  { type: 'test', title: '测评', icon: pictures.tribeTestIcon, cell: TribeArticleCell },
  { type: 'school', title: '学堂', icon: pictures.tribeSchoolIcon, cell: TribeArticleCell, hasSingleOrder: true },
]

const SORT_ORDERS: TribeSort[] = ['new', 'hot']
const SORT_TABS = [{ tabLabel: '最新' }, { tabLabel: '最热' }]

type TribePageProps = PageProps<TribeController>

/** Shows a tribe (a group of users): the tools that it recommends, the tabs, and the content of the selected tab. */
export function TribeScreen(props: TribePageProps) {
  const { tribeData: tribe, isFollow, type, sort, contentData, feedActions, newComment, action } = props
  const tab = TABS.find((one) => one.type === type) as TribeTabConfig
  const sortIndex = SORT_ORDERS.indexOf(sort)
  const tools = tribe.get('artifact')

  return (
    <LazyNavContainer>
      <TopicNavBar title={tribe.get('title')} isFollow={isFollow} onFollow={() => action('followCommunity')} />
      <TabbedList
        {...getListProps(contentData)}
        header={
          <>
            {tools?.isEmpty() === false && <Banner itemsData={tools} paginationHidden style={styles.tools} />}
            <TribeTabGrid itemsData={TABS} selected={tab} onChange={(next) => action('setType', next.type, sort)} />
          </>
        }
        renderTabs={() =>
          tab.hasSingleOrder ? (
            <View />
          ) : (
            <TabBar
              itemsData={SORT_TABS}
              selectedIndex={sortIndex}
              onPress={(index) => action('setType', type, SORT_ORDERS[index])}
              tabWidth={200}
              style={styles.sorts}
            />
          )
        }
        selectedIndex={TABS.indexOf(tab) * SORT_ORDERS.length + sortIndex}
        cell={tab.cell}
        action={feedActions}
        renderEmpty={() => (type === 'talent' ? <TalentsTab {...props} /> : <EmptyList />)}
        onTop={() => action('fetch')}
        contentContainerStyle={newPostButtonPaddingStyle}
      />
      {type === 'dish' && (
        <NewPostButton
          title="上传作品"
          onPress={() => page.go(withQuery('/dish/edit', { tribeId: tribe.get('tribeId') }))}
        />
      )}
      {type === 'recipe' && <NewPostButton title="创建食谱" onPress={() => action('addNewRecipe')} />}
      <NewCommentModal
        newComment={newComment}
        onCommentChange={(comment) => action('setNewCommentData', comment)}
        onSend={() => action('writeComment')}
      />
    </LazyNavContainer>
  )
}

const TalentsTab = ({ tribeData, talentData, talentLoading }: TribePageProps) =>
  talentData.get('allPoint') ? (
    <TribeTalents tribe={tribeData} talents={talentData} />
  ) : (
    <LoadingOrError {...talentLoading} />
  )

const styles = StyleSheet.create({
  tools: { marginTop: 0, paddingVertical: 10, backgroundColor: '#fff' },
  sorts: { backgroundColor: '#fff' },
})
