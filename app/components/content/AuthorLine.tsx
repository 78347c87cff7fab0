import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { Avatar } from './Avatar'
import type { ContentRow } from './contentItem'
import { ExpertBadge } from './ExpertBadge'

type AuthorFieldName = 'clientId' | 'clientName' | 'clientImage' | 'isMaster' | 'createTime'

interface AuthorLineProps {
  data: Immutable<Pick<ContentRow, AuthorFieldName>>
  style?: StyleProp<ViewStyle>
  /** Rendered at the right end of the line, e.g. a follow button. */
  children?: ReactNode
}

export function AuthorLine({ data, style, children }: AuthorLineProps) {
  const clientId = data.get('clientId') ?? 0
  const name = data.get('clientName') ?? ''
  return (
    <View style={[styles.line, style]}>
      <Avatar clientId={clientId} name={name} image={data.get('clientImage')} width={rpx(80)} />
      <Pressable style={styles.author} onPress={() => page.go(`/client/${clientId}`)}>
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <ExpertBadge isMaster={data.get('isMaster')} />
        </View>
        <Text numberOfLines={1} style={styles.time}>
          {getInterval(data.get('createTime'))}
        </Text>
      </Pressable>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  author: { flex: 1, marginHorizontal: rpx(20) },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: rpx(16) },
  name: { flexShrink: 1, fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  time: { fontSize: rpx(22), lineHeight: rpx(32), color: '#999' },
})
