import { StyleSheet } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { TextButton } from '@/components/ui/TextButton'
import { page } from '@/core/page/page'

interface TopicNavBarProps {
  title?: string
  /** Undefined until the server has responded. Until then, the follow button is hidden. */
  isFollow?: number | boolean
  onFollow(): void
}

/** Navigation bar with a follow button, for a circle (posts about one topic) or a tribe (a group of users). */
export function TopicNavBar({ title, isFollow, onFollow }: TopicNavBarProps) {
  const button = () => (
    <TextButton
      title="+关注"
      highlightTitle="已关注"
      highlight={Boolean(isFollow)}
      onPress={() => page.checkLogin(onFollow)}
      style={styles.follow}
      titleStyle={styles.followTitle}
    />
  )
  if (isFollow === undefined) return <NavBar title={title} left={{ type: 'back' }} />
  return <NavBar title={title} left={{ type: 'back' }} right={button} titleStyle={styles.title} />
}

const styles = StyleSheet.create({
  /** Centers the title in the bar: the follow button is this much wider than the back button. */
  title: { marginLeft: 23 },
  follow: { width: 70, height: 30, marginRight: 10 },
  followTitle: { fontSize: 14 },
})
