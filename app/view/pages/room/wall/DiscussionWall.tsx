import type { ReactNode } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { ListView } from '@/components/ui/ListView'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { countUnloadedMessages, type MessageList, type MessageRow } from '../messageList'
import { StudentMessageCell, type WallActions } from './StudentMessageCell'

interface DiscussionWallProps extends OverlayProps {
  /** The posts, newest first. */
  list: MessageList
  loginClientId: number
  /** Whether the user may mute students, and reply to their posts or delete them. */
  isAdmin: boolean
  actions: WallActions
  /** Loads older posts. */
  onBottom(): unknown
  /** The input bar, for teachers or for students. */
  children?: ReactNode
}

/** The discussion wall, where students write during a live lesson. It's an overlay on the live room. */
export const DiscussionWall = ({
  list,
  loginClientId,
  isAdmin,
  actions,
  onBottom,
  children,
  _viewNode,
}: DiscussionWallProps) => (
  <View style={styles.layer}>
    <TouchableOpacity style={styles.back} onPress={() => page.hideView(_viewNode)}>
      <Text style={styles.white}>回到直播间</Text>
    </TouchableOpacity>
    <View style={styles.panel}>
      <ListView<MessageRow, WallActions, { loginClientId: number; isWallAdmin: boolean }>
        itemsData={list.data}
        hasMore={countUnloadedMessages(list) > 0}
        cell={StudentMessageCell}
        cellProps={{ loginClientId, isWallAdmin: isAdmin }}
        action={actions}
        onBottom={onBottom}
        keyboardDismissMode="on-drag"
      />
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, paddingTop: common.size.height * 0.05, backgroundColor: 'rgba(0,0,0,0.3)' },
  back: { alignSelf: 'center', padding: 10 },
  white: { color: '#fff' },
  panel: { flex: 1, backgroundColor: '#fff' },
})
