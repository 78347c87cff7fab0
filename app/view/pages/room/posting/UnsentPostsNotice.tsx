import { useEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { PendingPost } from './LectureChannel'

interface UnsentPostsNoticeProps {
  posts: readonly PendingPost[]
  retry(): void
}

/** Delay before the notice appears for pending posts: most are sent sooner. For failed posts it appears at once. */
const NOTICE_DELAY_MS = 2000

/**
 * A notice below the lecture that says how many posts haven't been sent. Unlike the posts themselves, it's visible
 * wherever the user has scrolled.
 */
export function UnsentPostsNotice({ posts, retry }: UnsentPostsNoticeProps) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), NOTICE_DELAY_MS)
    return () => clearTimeout(timer)
  }, [])

  const failed = posts.filter(({ hasFailed }) => hasFailed).length
  const waiting = posts.length - failed
  if (!failed && !isLate) return null
  return (
    <View style={styles.line}>
      <Text style={styles.text}>
        {[waiting > 0 && `${waiting}条消息等待发送`, failed > 0 && `${failed}条消息没有发送成功`]
          .filter(Boolean)
          .join('，')}
      </Text>
      <Pressable accessibilityRole="button" hitSlop={8} onPress={retry}>
        <Text style={styles.link}>重新发送</Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 9,
    paddingHorizontal: 13,
    backgroundColor: '#FFF6F2',
  },
  text: { flex: 1, fontSize: 13, color: colors.accent },
  link: { fontSize: 13, color: common.color.blueColor },
})
