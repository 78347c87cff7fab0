import { StyleSheet } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { TextButton } from '@/components/ui/TextButton'
import { page } from '@/core/page/page'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface TopicBarProps {
  title: string
  /** Absent until it is known. */
  isFollow?: boolean
  onFollow(): Promise<unknown>
}

/** Names a circle or a tribe, and lets members follow it. */
export function TopicBar({ title, isFollow, onFollow }: TopicBarProps) {
  const [follow] = useOneAtATime(onFollow)
  const button = () => (
    <TextButton
      title="+关注"
      highlightTitle="已关注"
      highlight={isFollow}
      onPress={() => page.checkLogin(follow)}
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
