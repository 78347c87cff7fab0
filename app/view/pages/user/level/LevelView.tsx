import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { RoundImage } from '@/components/ui/RoundImage'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { LevelController } from './LevelController'

export function LevelView({ data: client }: PageProps<LevelController>) {
  const level = client.get('nowLevel') || 0
  const missing = (client.get('nextLevelPoint') || 0) - (client.get('point') || 0)
  return (
    <View style={styles.page}>
      <NavBar title="我的等级" left={{ type: 'back' }} />
      <ScaleImage image={pictures.levelBanner} width={rpx(750)} style={styles.banner}>
        <View style={styles.badge}>
          <RoundImage image={client.get('image')} width={rpx(130)} />
          <ScaleImage image={pictures.levelFrame} width={rpx(190)} style={styles.frame} />
        </View>
        <Text style={styles.level}>Lv {level}</Text>
      </ScaleImage>
      <Text style={styles.name}>{client.get('name')}</Text>
      <Text style={styles.line}>
        距离下一个等级：<Text style={styles.next}>Lv {level + 1}</Text>
      </Text>
      <Text style={styles.line}>还需{Math.max(0, missing)}Mulbo</Text>
    </View>
  )
}

const centeredStyle = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  banner: centeredStyle,
  badge: { ...centeredStyle, width: rpx(190), height: rpx(190) },
  frame: { position: 'absolute' },
  level: { fontSize: rpx(32), lineHeight: rpx(45), fontWeight: 'bold', color: '#fff' },
  name: {
    marginTop: rpx(40),
    marginBottom: rpx(30),
    fontSize: rpx(36),
    fontWeight: 'bold',
    textAlign: 'center',
    color: colors.black31,
  },
  line: { fontSize: rpx(30), lineHeight: rpx(54), textAlign: 'center', color: colors.blackA },
  next: { fontWeight: 'bold', color: colors.orangeB },
})
