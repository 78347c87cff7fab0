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
import { getLuckyNumberTexts } from '../getLuckyNumberTexts'
import { getOwnEntriesPlaceholder } from '../getOwnEntriesPlaceholder'

interface ActivityHeaderProps extends ActivityPageProps {
  /** Index of the selected tab above the entries of a recipe contest: 0 for the shortlist, 1 for all entries. */
  selectedIndex: number
  onIndexChange(index: number): void
}

export const ActivityHeader = (props: ActivityHeaderProps) => (
  <>
    <PreviewImage image={props.activityData.get('coverImage')} width={common.size.width} watermark={false} />
    <View style={styles.rules}>
      <HtmlWebView html={props.activityData.get('activityIntroduce')} width={common.size.width - 30} autoHeight />
    </View>
    <OwnEntriesSection {...props} />
  </>
)

function OwnEntriesSection(props: ActivityHeaderProps) {
  const { activityData, componentData, clientComponentData: own } = props
  const kind = activityData.get('activityAwardType')
  if (kind in noReplyTexts) return <OwnRepliesSection {...props} />

  const lucky = getLuckyNumberTexts(kind, !!activityData.get('isShowRank'), own.get('data'))
  const count = componentData.get('count')
  const placeholder = getOwnEntriesPlaceholder(own)
  if (lucky) {
    return (
      <>
        <Text style={styles.lucky} onPress={placeholder?.onPress}>
          {placeholder?.title ?? lucky.headerText}
        </Text>
        {kind !== Kind.UPLOAD_LUCKY_NUMBER && <Text style={styles.line}>参与人数 {count}</Text>}
      </>
    )
  }
  return (
    <>
      <Text style={styles.line} onPress={placeholder?.onPress}>
        我的作品 {placeholder?.title ?? own.get('count')}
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

const NO_APPLICATION_TEXT = '幸运者说不定就是你哦，赶紧来申请试用吧~'
/**
 * Texts for users who haven't joined yet, by kind of activity. Contains only the kinds that users join with a reply or
 * an application, because `OwnEntriesSection` renders an `OwnRepliesSection` for all kinds in this list.
 */
const noReplyTexts: Record<number, string> = {
  [Kind.GUESS_NUMBER]: '参与活动即可获得提示，赶紧来吧~',
  [Kind.TEXT_REPLY]: '许你一句话，换我千元大奖',
  [Kind.TRIAL_APPLY]: NO_APPLICATION_TEXT,
  [Kind.POINT_RANK_APPLY]: NO_APPLICATION_TEXT,
  [Kind.IMAGE_REPLY]: '参与活动有机会获得奖品哦，赶紧来吧~',
}
/** Id of an activity about baking molds, which has its own text for users who haven't replied yet. */
const MOLDS_ACTIVITY_ID = 2_463_848
const MOLDS_NO_REPLY_TEXT = '说说这款烘焙模具好在哪里，或者你最喜欢哪一款~'

function OwnRepliesSection({ activityData, componentData, clientComponentData: own }: ActivityHeaderProps) {
  const kind = activityData.get('activityAwardType')
  const placeholder = getOwnEntriesPlaceholder(own)
  const invitation = activityData.get('contentId') === MOLDS_ACTIVITY_ID ? MOLDS_NO_REPLY_TEXT : noReplyTexts[kind]
  return (
    <>
      <CaptionTitle title={placeholder ? '你的参与' : `你的参与（${own.get('count')}）`} style={styles.title} />
      {own.get('data').isEmpty() ? (
        <Text style={styles.invitation} onPress={placeholder?.onPress}>
          {placeholder?.title ?? invitation}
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
