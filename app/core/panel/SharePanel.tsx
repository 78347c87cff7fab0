/*
 * Builds a bottom sheet from rows of round buttons: the first shares to other apps, and an
 * optional second holds the caller's extra actions. Both rows hand the chosen action to `close`
 * from `useOverlaySlide` instead of running it, so the sheet leaves first and a double tap has one
 * effect. What is shared comes from `shareSDK`, unless `content` overrides it.
 */
import { Image, type ImageSource } from 'expo-image'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { openTopTip } from '@/core/dialog/tips'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { type ShareOverrides, type SharePlatform, shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { copyText } from '@/platform/clipboard'
import type { ShareType } from '@/platform/sharePayload'

/**
 * The 44 are the row's two side margins of 22. Four buttons with three gaps of 0.67 take 6.01
 * button widths, and 6.01 × 0.166 is just under 1, so four fit in a line. A larger factor or gap
 * would wrap the fourth.
 */
const BUTTON_WIDTH = (common.size.width - 44) * 0.166
/**
 * Includes the bottom space because the sheet is padded by the same amount.
 */
const SLIDE_OPTIONS = { from: 200 + common.bottomSpace, duration: 300 }

/**
 * An extra button in the share panel, such as "delete", below the buttons for WeChat and other apps. The types listed
 * here have a predefined title and icon.
 */
export interface ShareOtherButton {
  /**
   * `string & {}` admits any other string, yet keeps the listed names as suggestions in the
   * editor. A type without a predefined look needs its own `title` and `image`.
   */
  type?: 'config' | 'trash' | 'clip' | 'report' | 'card' | (string & {})
  onPress?: () => void
  image?: ImageSource | number
  title?: string
}

/**
 * What `ButtonRow` draws, for share targets and extra buttons alike.
 */
interface PanelButtonConfig extends ShareOtherButton {
  /** Background color behind a white icon. Without a color, the image keeps its own colors. */
  color?: string
}

/**
 * Each `platform` is also the key of its icon in `images.share`, so a new target needs an image
 * there. Only WeChat names a share type; the others pass undefined.
 */
const shareTargets: { platform: SharePlatform; type?: ShareType; title: string; color: string }[] = [
  { platform: 'wechat', type: 'program', title: '微信', color: '#58BE6A' },
  { platform: 'wechat_cycle', title: '朋友圈', color: '#F5B04D' },
  { platform: 'qq', title: 'QQ', color: '#5AA9EE' },
  { platform: 'sina', title: '新浪微博', color: '#EB6A5E' },
]

/**
 * Reads the link when the button's action runs, not when the panel opens.
 */
async function copyLink() {
  openTopTip((await copyText(shareSDK.getConfig().link)) ? '复制成功' : '复制失败')
}

const ICON_BACKGROUND_COLOR = '#A9A6A0'
/**
 * Spread over the caller's button, so what is set here wins. Entries without `onPress` keep the
 * caller's handler, e.g. for `trash`, while `clip` brings its own and replaces any that is passed.
 */
const predefinedButtons: Record<string, PanelButtonConfig> = {
  config: { title: '编辑', image: images.share.config, color: ICON_BACKGROUND_COLOR },
  trash: { title: '删除', image: images.share.trash, color: ICON_BACKGROUND_COLOR },
  clip: { title: '复制链接', image: pictures.naviClipIcon, color: ICON_BACKGROUND_COLOR, onPress: copyLink },
  report: { title: '举报', image: pictures.naviReportIcon, color: ICON_BACKGROUND_COLOR },
  card: { title: '生成海报', image: images.share.card, color: ICON_BACKGROUND_COLOR },
}

export interface SharePanelProps extends OverlayProps {
  title?: string
  /**
   * If left out, the second row and its separator are missing. An empty array still draws the
   * separator.
   */
  others?: readonly ShareOtherButton[]
  /** Content to share instead of what the screen has set with `shareSDK.setConfig`. */
  content?: ShareOverrides
  /** Called when the user closes the panel without choosing anything. */
  onCancel?: () => void
}

/**
 * Bottom sheet to share the current screen's content with other apps. The screen sets the content with
 * `shareSDK.setConfig`.
 */
export function SharePanel({ title = '分享至', others, content, onCancel, _viewNode }: SharePanelProps) {
  const { style, close } = useOverlaySlide(_viewNode, SLIDE_OPTIONS)
  // `look` holds what remains, `title` and `color`, and goes to the button unchanged.
  const targetButtons = shareTargets.map(({ platform, type, ...look }) => ({
    ...look,
    image: images.share[platform],
    onPress: () => shareSDK.share(platform, type, content),
  }))
  // `onCancel` depends on the result of `close()`, and a choice of a button doesn't come through
  // here. The layer's `Pressable` also encloses the sheet, so a tap on a blank part of it counts
  // as cancelling.
  return (
    <Pressable style={styles.layer} onPress={() => close() && onCancel?.()}>
      <Animated.View style={[styles.sheet, style]}>
        <Text style={styles.heading}>{title}</Text>
        <ButtonRow buttons={targetButtons} onChoose={close} />
        {others && (
          <>
            <View style={styles.rule} />
            <ButtonRow
              buttons={others.map((other) => ({ ...other, ...predefinedButtons[other.type ?? ''] }))}
              onChoose={close}
            />
          </>
        )}
      </Animated.View>
    </Pressable>
  )
}

/**
 * Passes the action to `onChoose` without calling it, so the caller decides when it runs. A button
 * without `onPress` passes undefined and just closes the panel.
 */
function ButtonRow({ buttons, onChoose }: { buttons: PanelButtonConfig[]; onChoose(action?: () => void): void }) {
  return (
    <View style={styles.line}>
      {buttons.map(({ title, image, color, onPress }, index) => (
        <Pressable key={index} style={[styles.button, index > 0 && styles.gap]} onPress={() => onChoose(onPress)}>
          {color ? (
            <View style={[styles.picture, styles.ground, { backgroundColor: color }]}>
              <Image source={image} style={styles.icon} tintColor="#fff" />
            </View>
          ) : (
            <Image source={image} style={styles.picture} />
          )}
          <Text style={styles.title} numberOfLines={1}>
            {title}
          </Text>
        </Pressable>
      ))}
    </View>
  )
}

/**
 * `rule` is one physical pixel high: 1 / 3 on a screen with a pixel ratio of 3.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.3)' },
  sheet: { paddingBottom: common.bottomSpace, backgroundColor: '#fff' },
  heading: { marginTop: 10, marginLeft: 22, fontSize: 14, fontWeight: 'bold', color: colors.blackA },
  rule: { height: 1 / common.pixelRatio, marginHorizontal: 15, backgroundColor: '#d8d8d8' },
  line: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10, marginHorizontal: 22, marginVertical: 15 },
  button: { width: BUTTON_WIDTH, alignItems: 'center' },
  gap: { marginLeft: BUTTON_WIDTH * 0.67 },
  picture: { width: BUTTON_WIDTH, height: BUTTON_WIDTH },
  ground: { borderRadius: BUTTON_WIDTH / 2, alignItems: 'center', justifyContent: 'center' },
  icon: { width: BUTTON_WIDTH * 0.5, height: BUTTON_WIDTH * 0.5 },
  title: { marginTop: 5, fontSize: 12, lineHeight: 18, color: colors.blackA },
})
