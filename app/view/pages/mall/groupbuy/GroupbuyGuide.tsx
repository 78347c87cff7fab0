import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DimOverlay } from '@/components/ui/DimOverlay'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { GroupBuy } from './groupbuyTypes'
import { guidePicture } from './guidePicture'
import { MemberCount } from './MemberCount'

/** What the service calls them. */
export type GuideName = 'joinRemind' | 'qqRemind' | 'buyRemind' | 'waitRemind' | 'couponRemind'

type Data = Immutable<Partial<GroupBuy>>

interface Guide {
  /** Of the picture. */
  size: [width: number, height: number]
  /** Looks like the control that the guide explains. */
  copy(data: Data): ReactNode
}

const label = (text: string) => <Text style={styles.label}>{text}</Text>

const guides: Record<GuideName, Guide> = {
  joinRemind: { size: [1360, 1554], copy: () => label('立即拼团') },
  qqRemind: { size: [1506, 1410], copy: () => label('QQ群聊') },
  buyRemind: { size: [1448, 1554], copy: () => label('查看宝贝') },
  waitRemind: { size: [1493, 1554], copy: (data) => <MemberCount data={data} /> },
  couponRemind: { size: [1438, 1554], copy: (data) => label(`领取${data.get('couponPrice')}元优惠券`) },
}

interface GroupbuyGuideProps extends OverlayProps {
  guide: GuideName
  data: Data
  /** Runs after the tap that closes the guide. */
  onPress(): void
}

/** Explains a step of group buying. */
export function GroupbuyGuide({ guide, data, onPress, _viewNode }: GroupbuyGuideProps) {
  const { size, copy } = guides[guide]
  return (
    <DimOverlay style={styles.layer} onPress={onPress} _viewNode={_viewNode}>
      <ScaleImage image={guidePicture(guide, ...size)} width={common.size.width} style={styles.picture}>
        <View style={[styles.copy, guide === 'qqRemind' ? styles.above : styles.below]}>{copy(data)}</View>
      </ScaleImage>
    </DimOverlay>
  )
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'center' },
  picture: { backgroundColor: 'transparent' },
  copy: { position: 'absolute', paddingVertical: 10, paddingHorizontal: 18, borderRadius: 4, backgroundColor: '#fff' },
  above: { top: '4%', right: '6%' },
  below: { bottom: '4%', alignSelf: 'center' },
  label: { fontSize: 16, fontWeight: 'bold', color: common.color.themeColor },
})
