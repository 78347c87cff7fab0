import { useRef, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { FilledButton } from '@/components/ui/FilledButton'
import { getListProps, ListView, type ListViewHandle } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { getOwnEntriesPlaceholder } from '../getOwnEntriesPlaceholder'
import { hasVotingStarted } from '../phase'
import { ContestEntryCell } from './ContestEntryCell'

/** Height of the tabs above the entries. They stay visible when a tap on the vote button scrolls to the entries. */
const VISIBLE_HEADER_HEIGHT = rpx(70)

/** Page of a contest: the rules, the user's own entries, and the entries of all users, usually in two tabs. */
export function ContestPage(props: ActivityPageProps) {
  const { activityData, componentData, candidateComponentData, clientComponentData } = props
  const kind = activityData.get('activityAwardType')
  const hasShortlist = kind === Kind.SHORTLIST_CONTEST
  const isCarnival = kind === Kind.CARNIVAL_CONTEST
  const list = useRef<ListViewHandle>(null)
  // The shortlist is empty until the vote starts, so open the tab with all entries until then.
  const [isVoteDuration] = useState(hasShortlist && hasVotingStarted(activityData))
  const [selectedIndex, setSelectedIndex] = useState(hasShortlist && !isVoteDuration ? 1 : 0)

  const shown =
    selectedIndex === 0
      ? { rows: candidateComponentData, like: props.voteForCandidate }
      : { rows: componentData, like: props.vote }

  const rows = getListProps(shown.rows)
  const own = clientComponentData.get('data')
  const placeholder = getOwnEntriesPlaceholder(clientComponentData)

  const headerHeight = useRef(0)
  const scrollToEntries = () => {
    if (!rows.itemsData.isEmpty()) list.current?.scrollTo({ y: headerHeight.current - VISIBLE_HEADER_HEIGHT })
  }

  const header = () => (
    <View onLayout={({ nativeEvent }) => (headerHeight.current = nativeEvent.layout.height)}>
      <View style={styles.rules}>
        <HtmlWebView html={activityData.get('activityIntroduce')} width={common.size.width - 30} autoHeight />
      </View>
      {(placeholder?.onPress || !own.isEmpty()) && (
        <>
          <SectionTitle
            title={isCarnival ? '我的食谱' : '我的作品'}
            moreTitle={placeholder?.title}
            onPressMore={placeholder?.onPress}
          />
          <View style={styles.own}>
            {own.map((entry, index) => (
              <ContestEntryCell key={entry.get('key')} data={entry} index={index} action={undefined} />
            ))}
          </View>
        </>
      )}
      {isCarnival ? (
        <SectionTitle title="参赛食谱" />
      ) : (
        <Tabs
          titles={hasShortlist ? ['入围作品', '参赛作品'] : ['最热', '最新']}
          selectedIndex={selectedIndex}
          onSelect={setSelectedIndex}
        />
      )}
    </View>
  )

  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} right={() => <ShareButtons beforeShare={props.setShare} />} />
      <ListView
        {...rows}
        ref={list}
        numColumns={2}
        cell={ContestEntryCell}
        cellProps={{ like: shown.like }}
        renderHeader={header}
        renderFooter={() => <View style={styles.foot} />}
      />
      <FilledButton
        title={isVoteDuration ? '为你心怡的作品投票吧' : isCarnival ? '上传你的食谱' : '上传你的作品'}
        style={styles.button}
        onPress={isVoteDuration ? scrollToEntries : props.join}
      />
    </View>
  )
}

interface TabsProps {
  titles: string[]
  selectedIndex: number
  onSelect(index: number): void
}

const Tabs = ({ titles, selectedIndex, onSelect }: TabsProps) => (
  <View style={styles.tabs}>
    {titles.map((title, index) => (
      <TouchableOpacity
        key={title}
        accessibilityRole="tab"
        aria-selected={index === selectedIndex}
        style={[styles.tab, index === selectedIndex && styles.selected]}
        onPress={() => onSelect(index)}
      >
        <Text style={[styles.title, index === selectedIndex && styles.selectedTitle]}>{title}</Text>
      </TouchableOpacity>
    ))}
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  rules: { paddingHorizontal: 15, backgroundColor: '#fff' },
  own: { flexDirection: 'row', flexWrap: 'wrap' },
  tabs: { flexDirection: 'row', justifyContent: 'center', gap: rpx(80), paddingTop: rpx(40) },
  tab: { paddingBottom: rpx(8), borderBottomWidth: 2, borderColor: 'transparent' },
  selected: { borderColor: colors.orangeB },
  title: { fontSize: rpx(32), fontWeight: 'bold' },
  selectedTitle: { color: colors.orangeB },
  /** Space below the last row, so that the button doesn't cover it. */
  foot: { height: rpx(170) },
  button: {
    position: 'absolute',
    left: rpx(30),
    right: rpx(30),
    bottom: rpx(30) + common.bottomSpace,
    height: rpx(100),
    margin: 0,
    marginTop: 0,
    marginHorizontal: 0,
    backgroundColor: colors.orangeA,
  },
})
