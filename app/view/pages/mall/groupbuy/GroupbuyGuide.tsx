import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DimOverlay } from '@/components/ui/DimOverlay'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { MAIN_BUTTON_MARGIN } from './GroupbuyBar'
import { getGuidePictureUrl } from './getGuidePictureUrl'
import type { GroupBuy } from './groupbuyTypes'
import { MemberCount } from './MemberCount'

/** Names of the full-screen guides to group buying, as used in API paths and picture URLs. */
export type GuideName = 'joinRemind' | 'qqRemind' | 'buyRemind' | 'waitRemind' | 'couponRemind'

type GroupBuyData = Immutable<Partial<GroupBuy>>

interface GuideConfig {
  /** Original size of the guide's picture, in pixels. */
  pictureSize: [width: number, height: number]
  /** Renders a copy of the control that the guide explains. */
  renderControl(data: GroupBuyData): ReactNode
}

const renderLabel = (text: string) => <Text style={styles.label}>{text}</Text>

const guideConfigs: Record<GuideName, GuideConfig> = {
  joinRemind: { pictureSize: [1360, 1554], renderControl: () => renderLabel('立即拼团') },
  qqRemind: { pictureSize: [1506, 1410], renderControl: () => renderLabel('QQ群聊') },
  buyRemind: { pictureSize: [1448, 1554], renderControl: () => renderLabel('查看宝贝') },
  waitRemind: { pictureSize: [1493, 1554], renderControl: (data) => <MemberCount data={data} /> },
  couponRemind: {
    pictureSize: [1438, 1554],
    renderControl: (data) => renderLabel(`领取${data.get('couponPrice')}元优惠券`),
  },
}

/** Guides to the buttons at the bottom of the screen. Their copy of the button covers the real one. */
const guidesToButtons: GuideName[] = ['joinRemind', 'buyRemind', 'couponRemind']

interface GroupbuyGuideProps extends OverlayProps {
  guide: GuideName
  data: GroupBuyData
  /** Called when the user has closed the guide by tapping it. */
  onPress(): void
}

/** A full-screen picture that explains a step of group buying. */
export function GroupbuyGuide({ guide, data, onPress, _viewNode }: GroupbuyGuideProps) {
  const { pictureSize, renderControl } = guideConfigs[guide]
  return (
    <DimOverlay
      style={guidesToButtons.includes(guide) ? styles.low : styles.centered}
      onPress={onPress}
      _viewNode={_viewNode}
    >
      <ScaleImage image={getGuidePictureUrl(guide, ...pictureSize)} width={common.size.width} style={styles.picture}>
        <View style={[styles.copy, styles[guide]]}>{renderControl(data)}</View>
      </ScaleImage>
    </DimOverlay>
  )
}

const styles = StyleSheet.create({
  centered: { justifyContent: 'center' },
  low: { justifyContent: 'flex-end', paddingBottom: common.bottomSpace },
  picture: { backgroundColor: 'transparent' },
  copy: {
    position: 'absolute',
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 10,
    paddingHorizontal: 18,
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  /** The copy extends 5 pixels beyond the real button on both sides. */
  joinRemind: { bottom: 8, right: MAIN_BUTTON_MARGIN - 5 },
  couponRemind: { bottom: 8, right: MAIN_BUTTON_MARGIN - 5, paddingHorizontal: 10 },
  buyRemind: { bottom: 8, alignSelf: 'center' },
  waitRemind: { bottom: '4%', alignSelf: 'center' },
  qqRemind: { top: '4%', right: '6%' },
  label: { fontSize: 16, fontWeight: 'bold', color: common.color.themeColor },
})
