import { NavigationContext } from '@react-navigation/native'
import { Image } from 'expo-image'
import { type Ref, useCallback, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Animated, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { applyStatusBar, type StatusBarOption } from '@/core/framework/statusBar'
import { focusEvents } from '@/core/navigation/focusEvents'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import type { ShareOtherButton } from '@/core/panel/SharePanel'
import { type ShareConfig, shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { HeaderShade, TINT_RANGE, TintedHeaderContent } from './TintedHeaderContent'

export interface ShareHeaderHandle {
  /** Sets the opacity of the header's white background, from 0 (the picture behind the header is visible) to 1. */
  seekTo(progress: number): void
  /** Sets the color of the status bar icons to match the header, e.g. after another component has changed it. */
  syncBarStyle(): void
}

interface ShareHeaderProps {
  ref?: Ref<ShareHeaderHandle>
  /** Called when a share button is pressed. Returns the content to share and extra buttons for the share panel. */
  onShare: () => ShareConfig & { others?: readonly ShareOtherButton[] }
  onBack?: () => void
  onCollect?: () => void
  isCollected?: boolean
  collectButtonHidden?: boolean
  /** Hides all buttons, but not the header's background. */
  controlHidden?: boolean
  /** With 'video', the status bar always has a black background and white icons. */
  type?: 'video'
  style?: StyleProp<ViewStyle>
}

const DARK_ICONS_OPACITY = 0.5

/** A header over the picture at the top of a page. On scrolling, the page calls `seekTo` to turn the header white. */
export function ShareHeader(props: ShareHeaderProps) {
  const { ref, onShare, onBack, onCollect, isCollected, collectButtonHidden, controlHidden, type, style } = props
  const navigation = useContext(NavigationContext)
  const [progress] = useState(() => new Animated.Value(0))
  const shown = useRef(0)
  const [isLabelTinted, setLabelTinted] = useState(false)
  const barStyle = useRef<StatusBarOption['style']>('light-content')

  const syncBarStyle = useCallback(() => applyStatusBar({ style: barStyle.current }), [])
  const seekTo = (next: number) => {
    // Skip unchanged values: `setValue` would update a dozen views all the same.
    if (next === shown.current) return
    shown.current = next
    progress.setValue(next)
    setLabelTinted(next >= TINT_RANGE[1])
    const nextStyle = next < DARK_ICONS_OPACITY ? 'light-content' : 'dark-content'
    if (type === 'video' || nextStyle === barStyle.current) return
    barStyle.current = nextStyle
    // A page below the current one scrolls, too: its content may be mounted again while it's still covered.
    if (navigation?.isFocused() ?? true) syncBarStyle()
  }
  useImperativeHandle(ref, () => ({ seekTo, syncBarStyle }))
  useEffect(
    // `willFocus` is called after the page has set its own status bar style, so the header's style wins.
    () => navigation && focusEvents.subscribe(navigation, { willFocus: syncBarStyle, didFocus() {} }),
    [navigation, syncBarStyle],
  )

  const setConfig = () => {
    const config = onShare()
    shareSDK.setConfig(config)
    return config
  }
  const shareToWechat = () => {
    setConfig()
    shareSDK.share('wechat', 'program')
  }
  const openShare = () => dialog.openShare(setConfig().others)

  return (
    <View style={[styles.row, { paddingTop: common.topBarHeight }, style]} pointerEvents="box-none">
      <Animated.View style={[StyleSheet.absoluteFill, styles.white, { opacity: progress }]} pointerEvents="none" />
      {type === 'video' && <View style={[styles.strip, { height: common.topBarHeight }]} />}
      {!controlHidden && (
        <>
          <HeaderShade progress={progress} />
          <TouchableOpacity
            accessibilityLabel="返回"
            style={[styles.button, styles.back]}
            onPress={onBack ?? (() => page.back())}
          >
            <Icon source={pictures.navBackIcon} progress={progress} />
          </TouchableOpacity>
          <TouchableOpacity accessibilityLabel="微信" style={[styles.button, styles.wechat]} onPress={shareToWechat}>
            <Icon source={pictures.naviWxShareIcon} progress={progress} />
          </TouchableOpacity>
          <TouchableOpacity accessibilityLabel="分享" style={styles.button} onPress={openShare}>
            <Icon source={pictures.naviOtherShareIcon} progress={progress} />
          </TouchableOpacity>
          <View style={styles.space} pointerEvents="none" />
          {!collectButtonHidden && (
            <TouchableOpacity style={[styles.button, styles.collect]} onPress={onCollect}>
              <Icon
                source={isCollected ? pictures.collectActiveIcon : pictures.collectIcon}
                progress={progress}
                color={colors.orangeB}
              />
              <Animated.Text
                allowFontScaling={false}
                style={[
                  styles.label,
                  !isLabelTinted && styles.labelShadow,
                  {
                    color: progress.interpolate({
                      inputRange: TINT_RANGE,
                      outputRange: ['#ffffff', colors.orangeB],
                      extrapolate: 'clamp',
                    }),
                  },
                ]}
              >
                {isCollected ? '已收藏' : '收藏'}
              </Animated.Text>
            </TouchableOpacity>
          )}
        </>
      )}
    </View>
  )
}

interface IconProps {
  source: number
  progress: Animated.Value
  color?: string
}

const Icon = ({ source, ...over }: IconProps) => (
  <TintedHeaderContent {...over}>
    {(color) => <Image source={source} style={styles.icon} tintColor={color} />}
  </TintedHeaderContent>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  white: { backgroundColor: '#fff' },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: '#000' },
  button: {
    height: 44,
    paddingHorizontal: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  back: { paddingLeft: 18 },
  wechat: { paddingHorizontal: 10 },
  space: { flex: 1 },
  collect: { paddingHorizontal: 18 },
  icon: { width: 27, height: 27 },
  label: { marginLeft: 4, fontSize: 15, fontWeight: 'bold' },
  labelShadow: {
    textShadowColor: 'rgba(0,0,0,0.3)',
    textShadowRadius: 2,
    textShadowOffset: { width: 1, height: 1 },
  },
})
