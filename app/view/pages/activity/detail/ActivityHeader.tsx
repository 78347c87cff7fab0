import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { PreviewImage } from '@/components/content/PreviewImage'
import { CaptionTitle } from '@/components/ui/CaptionTitle'
import { TabBar } from '@/components/ui/TabBar'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { FloorReplyCell, ReplyCell } from '../cells/ReplyCell'
import { TapMoreList } from '../cells/TapMoreList'
import { VoteGridCell } from '../cells/VoteGridCell'
import { luckyNumber } from '../luckyNumber'
import { waitingFor } from '../waitingFor'

interface ActivityHeaderProps extends ActivityPageProps {
  /** Of the tabs above a contest's entries. */
  selectedIndex: number
  onIndexChange(index: number): void
}

/** What stands above the entries. */
export const ActivityHeader = (props: ActivityHeaderProps) => (
  <>
    <PreviewImage image={props.activityData.get('coverImage')} width={common.size.width} watermark={false} />
    <View style={styles.rules}>
      <HtmlWebView html={props.activityData.get('activityIntroduce')} width={common.size.width - 30} autoHeight />
    </View>
    <Sections {...props} />
  </>
)

function Sections(props: ActivityHeaderProps) {
  const { activityData, componentData, clientComponentData: own } = props
  const kind = activityData.get('activityAwardType')
  if (kind in invitations) return <Replies {...props} />

  const lucky = luckyNumber(kind, !!activityData.get('isShowRank'), own.get('data'))
  const count = componentData.get('count')
  const waiting = waitingFor(own)
  if (lucky) {
    return (
      <>
        <Text style={styles.lucky} onPress={waiting?.onPress}>
          {waiting?.title ?? lucky.line}
        </Text>
        {kind !== Kind.UPLOAD_LUCKY_NUMBER && <Text style={styles.line}>参与人数 {count}</Text>}
      </>
    )
  }
  return (
    <>
      <Text style={styles.line} onPress={waiting?.onPress}>
        我的作品 {waiting?.title ?? own.get('count')}
      </Text>
      <TapMoreList
        itemsData={own.get('data')}
        hasMore={own.get('hasMore') && own.get('count') > own.get('data').size}
        cell={VoteGridCell}
        cellProps={{ type: kind }}
        onBottom={own.get('fetchNext')}
        style={styles.grid}
      />
      {kind === Kind.RECIPE_CONTEST ? <ContestTabs {...props} /> : <Text style={styles.line}>最新作品 {count}</Text>}
    </>
  )
}

function ContestTabs({ componentData, candidateComponentData, selectedIndex, onIndexChange }: ActivityHeaderProps) {
  const all = `参赛作品 ${componentData.get('count')}`
  if (candidateComponentData.get('data').isEmpty()) return <Text style={styles.line}>{all}</Text>
  const tabs = [`入围作品 ${candidateComponentData.get('count')}`, all]
  return (
    <TabBar
      itemsData={tabs.map((tabLabel) => ({ tabLabel }))}
      selectedIndex={selectedIndex}
      onIndexChange={onIndexChange}
    />
  )
}

const APPLY = '幸运者说不定就是你哦，赶紧来申请试用吧~'
/** What invites those who have not replied yet. */
const invitations: Record<number, string> = {
  [Kind.GUESS_NUMBER]: '参与活动即可获得提示，赶紧来吧~',
  [Kind.TEXT_REPLY]: '许你一句话，换我千元大奖',
  [Kind.TRIAL_APPLY]: APPLY,
  [Kind.POINT_RANK_APPLY]: APPLY,
  [Kind.IMAGE_REPLY]: '参与活动有机会获得奖品哦，赶紧来吧~',
}
/** An activity of a maker of baking moulds. */
const MOULDS = 2_463_848
const MOULDS_INVITATION = '说说这款烘焙模具好在哪里，或者你最喜欢哪一款~'

function Replies({ activityData, componentData, clientComponentData: own }: ActivityHeaderProps) {
  const kind = activityData.get('activityAwardType')
  const waiting = waitingFor(own)
  const invitation = activityData.get('contentId') === MOULDS ? MOULDS_INVITATION : invitations[kind]
  return (
    <>
      <CaptionTitle title={waiting ? '你的参与' : `你的参与（${own.get('count')}）`} style={styles.title} />
      {own.get('data').isEmpty() ? (
        <Text style={styles.invitation} onPress={waiting?.onPress}>
          {waiting?.title ?? invitation}
        </Text>
      ) : (
        <TapMoreList
          itemsData={own.get('data')}
          hasMore={own.get('hasMore') && own.get('count') > own.get('data').size}
          cell={kind === Kind.IMAGE_REPLY ? ReplyCell : FloorReplyCell}
          cellProps={{ type: kind, isOwn: true }}
          onBottom={own.get('fetchNext')}
        />
      )}
      <CaptionTitle title={`最新参与（${componentData.get('count')}）`} style={styles.title} />
    </>
  )
}

const styles = StyleSheet.create({
  rules: { paddingHorizontal: 15, backgroundColor: '#fff' },
  line: { paddingVertical: 12, paddingHorizontal: 10, fontSize: 15, fontWeight: 'bold' },
  lucky: { marginTop: 10, padding: 15, color: common.color.themeColor, textAlign: 'center', backgroundColor: '#fff' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  title: { marginBottom: 10 },
  invitation: { padding: 20, color: '#999', textAlign: 'center', backgroundColor: '#fff' },
})
