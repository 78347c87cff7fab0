import { useEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Post } from './lecture'

interface UnsentLineProps {
  posts: readonly Post[]
  retry(): void
}

/** Most posts arrive sooner, and need no line. */
const PATIENCE = 2000

/** Says how much of what the user has posted the lecture doesn't have, wherever in it the user reads. */
export function UnsentLine({ posts, retry }: UnsentLineProps) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE)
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
