/*
 * Renders buttons, an avatar, a segmented control and the add modal for the `buttons` entry of the
 * `/dev` page. The follow button, the control and the modal get their current value from state in
 * this section and report back through callbacks, so they change only when a handler here stores
 * the new value.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import { FollowButton } from '@/components/content/FollowButton'
import { AddModal } from '@/components/ui/AddModal'
import { FilledButton } from '@/components/ui/FilledButton'
import { SegmentedControl } from '@/components/ui/SegmentedControl'
import { TextButton } from '@/components/ui/TextButton'
import { settings } from '@/core/settings'
import { Example } from './Example'

export function ButtonsSection() {
  const [isFollowed, setFollowed] = useState(false)
  // Set by the publish button and cleared by the modal's own `onHide`. Without that handler the
  // flag would stay true, and pressing the button again would change nothing.
  const [isPublishing, setPublishing] = useState(false)
  // An index into the control's titles: 0 is '月榜', 1 is '总榜'.
  const [period, setPeriod] = useState(0)
  // Shared by the three text buttons, so that they differ only in `type` and `highlight`.
  const collect = { title: '收藏', highlightTitle: '已收藏' }
  return (
    <>
      <Example label="TextButton: with a border, solid, done">
        <View style={styles.row}>
          <TextButton {...collect} />
          <TextButton {...collect} type="solid" />
          <TextButton {...collect} highlight />
        </View>
      </Example>
      <Example label="Avatar, FollowButton, SegmentedControl">
        <View style={styles.row}>
          <Avatar clientId={12} name="小麦的厨房" image={`${settings.imageUrl}/portrait.woman-light.1?200X200`} />
          <FollowButton clientId={12} isFollow={isFollowed} onPress={() => setFollowed(!isFollowed)} />
          <SegmentedControl titles={['月榜', '总榜']} selectedIndex={period} onChange={setPeriod} />
        </View>
      </Example>
      <Example label="FilledButton">
        <FilledButton />
      </Example>
      <Example label="AddModal">
        <FilledButton title="发布" onPress={() => setPublishing(true)} />
        <AddModal isVisible={isPublishing} onHide={() => setPublishing(false)} draftNum={120} />
      </Example>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 15 },
})
