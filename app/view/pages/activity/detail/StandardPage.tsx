import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { common } from '@/core/style/common'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { FloorReplyCell, ReplyCell } from '../cells/ReplyCell'
import { VoteGridCell } from '../cells/VoteGridCell'
import { phaseOf } from '../phase'
import { ActivityButtons } from './ActivityButtons'
import { ActivityHeader } from './ActivityHeader'

const REPLIES: number[] = [Kind.GUESS_NUMBER, Kind.TEXT_REPLY, Kind.TRIAL_APPLY, Kind.POINT_RANK_APPLY]

/** Most activities: rules, the viewer's own entries, all entries, and the ways to join at the foot. */
export function StandardPage(props: ActivityPageProps) {
  const { activityData, componentData, candidateComponentData, loginClientId } = props
  const [selectedIndex, onIndexChange] = useState(0)
  const type = activityData.get('activityAwardType')
  const isEnd = phaseOf(activityData) === 'ended'
  const showsShortlist =
    type === Kind.RECIPE_CONTEST && selectedIndex === 0 && !candidateComponentData.get('data').isEmpty()

  const list = {
    cellProps: { type, loginClientId, isEnd },
    renderHeader: () => <ActivityHeader {...props} selectedIndex={selectedIndex} onIndexChange={onIndexChange} />,
  }
  const grid = { ...list, cell: VoteGridCell, numColumns: 2 }
  const { vote, voteForCandidate, fetchMore, fetchMoreCandidate } = props

  return (
    <View style={[styles.page, type === Kind.TRIAL_APPLY && styles.white]}>
      <NavBar left={{ type: 'back' }} right={() => <ShareButtons beforeShare={props.setShare} />} />
      {showsShortlist ? (
        <ListView
          {...grid}
          {...listProps(candidateComponentData)}
          cellProps={{ ...list.cellProps, vote: voteForCandidate }}
          onBottom={fetchMoreCandidate}
        />
      ) : REPLIES.includes(type) || type === Kind.IMAGE_REPLY ? (
        <ListView
          {...list}
          {...listProps(componentData)}
          cell={type === Kind.IMAGE_REPLY ? ReplyCell : FloorReplyCell}
          onBottom={fetchMore}
        />
      ) : (
        <ListView
          {...grid}
          {...listProps(componentData)}
          cellProps={{ ...list.cellProps, vote: type === Kind.VOTE_WORKS ? vote : undefined }}
          onBottom={fetchMore}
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
