import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddModal } from '@/components/ui/AddModal'
import { FilledButton } from '@/components/ui/FilledButton'
import { TextButton } from '@/components/ui/TextButton'
import { Specimen } from './Specimen'

export function ButtonsSection() {
  const [isFollowed, setFollowed] = useState(false)
  const [isPublishing, setPublishing] = useState(false)
  const follow = { title: '+关注', highlightTitle: '已关注', onPress: () => setFollowed(!isFollowed) }
  return (
    <>
      <Specimen label="TextButton: with a border, solid, done">
        <View style={styles.row}>
          <TextButton {...follow} highlight={isFollowed} />
          <TextButton {...follow} highlight={isFollowed} type="solid" />
          <TextButton {...follow} highlight />
        </View>
      </Specimen>
      <Specimen label="FilledButton">
        <FilledButton />
      </Specimen>
      <Specimen label="AddModal">
        <FilledButton title="发布" onPress={() => setPublishing(true)} />
        <AddModal isVisible={isPublishing} onHide={() => setPublishing(false)} draftNum={120} />
      </Specimen>
    </>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12, paddingHorizontal: 15 } })
