import { StyleSheet } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { TextButton } from '@/components/ui/TextButton'
import { page } from '@/core/page/page'
import { isMarked } from '@/core/util/isMarked'

interface TopicBarProps {
  title?: string
  /** Absent until it is known. */
  isFollow?: number | boolean
  onFollow(): void
}

/** Names a circle or a tribe, and lets members follow it. */
export function TopicBar({ title, isFollow, onFollow }: TopicBarProps) {
  const button = () => (
    <TextButton
      title="+关注"
      highlightTitle="已关注"
      highlight={isMarked(isFollow)}
      onPress={() => page.checkLogin(onFollow)}
      style={styles.follow}
      titleStyle={styles.followTitle}
    />
  )
  return <NavBar title={title} left={{ type: 'back' }} right={isFollow === undefined ? undefined : button} />
}

const styles = StyleSheet.create({
  follow: { width: 70, height: 30, marginRight: 10 },
  followTitle: { fontSize: 14 },
})
