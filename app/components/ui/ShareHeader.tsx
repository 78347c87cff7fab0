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
import { BAR_VISIBLE, OverPicture, Shade } from './OverPicture'

export interface ShareHeaderHandle {
  /** 0 lies open over the picture, 1 is an opaque white bar. */
  seekTo(progress: number): void
  /** Makes the status bar fit the header again. */
  syncBarStyle(): void
}

interface ShareHeaderProps {
  ref?: Ref<ShareHeaderHandle>
  /** What is shared, asked for at each press, with the extra buttons of the share panel. */
  onShare: () => ShareConfig & { others?: readonly ShareOtherButton[] }
  onBack?: () => void
  onCollect?: () => void
  isCollected?: boolean
  collectButtonHidden?: boolean
  /** Leaves only the bar. */
  controlHidden?: boolean
  /** Over a video the status bar stays on black. */
  type?: 'video'
  style?: StyleProp<ViewStyle>
}

const BAR_BRIGHT = 0.5

/** The header over the picture at the top of a page; it turns into a white bar as the page scrolls. */
export function ShareHeader(props: ShareHeaderProps) {
  const { ref, onShare, onBack, onCollect, isCollected, collectButtonHidden, controlHidden, type, style } = props
  const navigation = useContext(NavigationContext)
  const [progress] = useState(() => new Animated.Value(0))
  const shown = useRef(0)
  const [isBarVisible, setBarVisible] = useState(false)
  const barStyle = useRef<StatusBarOption['style']>('light-content')

  const syncBarStyle = useCallback(() => applyStatusBar({ style: barStyle.current }), [])
  const seekTo = (next: number) => {
    // Each value that is set draws a dozen views, also the same one again.
    if (next === shown.current) return
    shown.current = next
    progress.setValue(next)
    setBarVisible(next >= BAR_VISIBLE)
    const nextStyle = next < BAR_BRIGHT ? 'light-content' : 'dark-content'
    if (type === 'video' || nextStyle === barStyle.current) return
    barStyle.current = nextStyle
    syncBarStyle()
  }
  useImperativeHandle(ref, () => ({ seekTo, syncBarStyle }))
  useEffect(
    // By then the page has set its own status bar.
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
          <Shade progress={progress} />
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
                  !isBarVisible && styles.labelShadow,
                  { color: progress.interpolate({ inputRange: [0, 1], outputRange: ['#ffffff', colors.orangeB] }) },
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
  <OverPicture {...over}>{(color) => <Image source={source} style={styles.icon} tintColor={color} />}</OverPicture>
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
