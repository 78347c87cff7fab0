import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { common } from '@/core/style/common'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { FloorReplyCell, ReplyCell } from '../cells/ReplyCell'
import { VoteGridCell } from '../cells/VoteGridCell'
import { isApplicationKind, isReplyKind } from '../entryLists'
import { getPhase } from '../phase'
import { ActivityButtons } from './ActivityButtons'
import { ActivityHeader } from './ActivityHeader'

/**
 * Layout for most kinds of activities: the rules, the user's own entries, all entries, and buttons at the bottom of the
 * page.
 */
export function StandardActivityPage(props: ActivityPageProps) {
  const { activityData, componentData, candidateComponentData } = props
  const [selectedIndex, onIndexChange] = useState(0)
  const type = activityData.get('activityAwardType')
  const isEnd = getPhase(activityData) === 'ended'
  const showsShortlist =
    type === Kind.RECIPE_CONTEST && selectedIndex === 0 && !candidateComponentData.get('data').isEmpty()

  const list = {
    cellProps: { type, isEnd },
    renderHeader: () => <ActivityHeader {...props} selectedIndex={selectedIndex} onIndexChange={onIndexChange} />,
  }
  const grid = { ...list, cell: VoteGridCell, numColumns: 2 }
  const { vote, voteForCandidate } = props

  return (
    <View style={[styles.page, type === Kind.TRIAL_APPLY && styles.white]}>
      <NavBar left={{ type: 'back' }} right={() => <ShareButtons beforeShare={props.setShare} />} />
      {showsShortlist ? (
        <ListView
          {...grid}
          {...getListProps(candidateComponentData)}
          cellProps={{ ...list.cellProps, vote: voteForCandidate }}
        />
      ) : isReplyKind(type) || isApplicationKind(type) ? (
        <ListView
          {...list}
          {...getListProps(componentData)}
          cell={type === Kind.IMAGE_REPLY ? ReplyCell : FloorReplyCell}
        />
      ) : (
        <ListView
          {...grid}
          {...getListProps(componentData)}
          cellProps={{ ...list.cellProps, vote: type === Kind.VOTE_WORKS ? vote : undefined }}
        />
      )}
      <ActivityButtons {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  white: { backgroundColor: '#fff' },
})
