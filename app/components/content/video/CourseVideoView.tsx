import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { dialog } from '@/core/panel/dialog'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { useStableCallback } from '@/core/util/useStableCallback'
import { HtmlWebView } from '../HtmlWebView'
import { FullScreen } from './FullScreen'
import { useVideo, type VideoSource, type VideoState } from './useVideo'
import { MenuOptionList, VideoMenu } from './VideoMenu'
import { IconButton, VideoNotice, VideoTextButton, VideoWithControls } from './VideoWithControls'

/** Suggestions that the player can show while a video is loading or has failed: a lower quality, or another server. */
export const BufferingSuggestion = { NONE: 0, LOWER_DEFINITION: 1, OTHER_SERVER: 2 } as const
export type BufferingSuggestionType = (typeof BufferingSuggestion)[keyof typeof BufferingSuggestion]

const BUFFERING_SUGGESTION_TEXTS = { 1: '网络不给力，试试标清', 2: '播放不畅，换条线路试试' }

export interface CourseVideoHandle {
  /** To be called when the page is focused again. Resumes the video if it was playing. */
  onResume(): void
  /** To be called when the page loses focus. Pauses the video and leaves full screen. */
  onPause(): void
  /** Pauses the video. Unlike after `onPause`, only the user can resume it. */
  pause(): void
  /** `position` is in milliseconds. */
  seekTo(position: number): void
}

interface CourseVideoViewProps {
  ref?: Ref<CourseVideoHandle>
  source: VideoSource
  autoPlay?: boolean
  /** Names of the video qualities that the user can choose from, e.g. "标清" (standard definition). */
  definitions?: string[]
  /** Index of the current quality in `definitions`. */
  definition?: number
  /** What to suggest to the user while the video is loading or has failed: a lower quality, or another server. */
  showDefinitionType?: BufferingSuggestionType
  showNextButton?: boolean
  /** The steps of the course, grouped in sections, and the indexes of the current section and step. */
  step?: { current: { section: number; item: number }; sections: { title: string; items: string[] }[] }
  /** HTML that describes the current step. */
  stepIntroduce?: string
  style?: StyleProp<ViewStyle>

  onStateChange?(event: { state: VideoState }): void
  /** Called regularly while the video plays. Both times are in milliseconds. */
  onTimeChange?(event: { currentTime: number; duration: number }): void
  onControlShowStateChange?(event: { state: 'show' | 'hide' }): void
  onChangeFullscreenState?(event: { state: 'full' | 'small' }): void
  onClickDefinition?(event: { definition: number }): void
  /** Called when the user accepts the suggestion of a lower quality or another server (see `showDefinitionType`). */
  onChangeDefinition?(event: { type: BufferingSuggestionType }): void
  onNext?(): void
  onClickStep?(event: { item: number }): void
  /** Called before the player opens the share panel, so that the page can set what is shared. */
  onShare?(): void
}

const INTRODUCE_MARGIN = 10
/**
 * Width of the text about the current step: 334 points, or less on small screens, where the menu around the text takes
 * up at most 90 % of the width.
 */
const STEP_INTRODUCTION_WIDTH = Math.min(334, rpx(750) * 0.9 - 2 * INTRODUCE_MARGIN)

/** The video player of courses, with menus for the video quality and the steps, and a text about the current step. */
export function CourseVideoView(props: CourseVideoViewProps) {
  const {
    ref,
    source,
    autoPlay = false,
    definitions = [],
    definition = -1,
    showDefinitionType = 0,
    step,
    style,
  } = props
  const video = useVideo(source, autoPlay, props.onTimeChange)
  const { state } = video
  const [isFullScreen, setFullScreen] = useState(false)
  const [menu, setMenu] = useState<'definition' | 'step' | 'introduce'>()
  // Close the text when a step without one begins. Otherwise an empty menu would cover a part of the video.
  if (menu === 'introduce' && !props.stepIntroduce) setMenu(undefined)

  useImperativeHandle(ref, () => ({
    onResume: video.onPageFocus,
    onPause() {
      setFullScreen(false)
      video.onPageBlur()
    },
    pause: video.pause,
    seekTo: (position) => video.seek(position / 1000),
  }))

  const notifyStateChange = useStableCallback((next: VideoState) => props.onStateChange?.({ state: next }))
  useEffect(() => notifyStateChange(state), [state, notifyStateChange])
  const notifyFullScreenChange = useStableCallback((next: 'full' | 'small') =>
    props.onChangeFullscreenState?.({ state: next }),
  )
  useEffect(() => {
    if (!isFullScreen) return
    notifyFullScreenChange('full')
    return () => notifyFullScreenChange('small')
  }, [isFullScreen, notifyFullScreenChange])

  const leaveFullScreen = () => {
    setFullScreen(false)
    setMenu(undefined)
  }
  const share = () => {
    leaveFullScreen()
    props.onShare?.()
    dialog.openShare()
  }
  const isStuck = state === 'prepare' || state === 'error'
  const prompt = isStuck && showDefinitionType !== BufferingSuggestion.NONE && (
    <VideoNotice
      text={BUFFERING_SUGGESTION_TEXTS[showDefinitionType]}
      onPress={() => props.onChangeDefinition?.({ type: showDefinitionType })}
    />
  )
  const choose = (tell: (index: number) => void) => (index: number) => {
    setMenu(undefined)
    tell(index)
  }

  const buttons = (
    <>
      {isFullScreen && props.onShare && <IconButton label="分享" icon={pictures.shareIcon} onPress={share} />}
      {props.stepIntroduce ? <VideoTextButton title="图文" onPress={() => setMenu('introduce')} /> : null}
      {step && <VideoTextButton title="步骤" onPress={() => setMenu('step')} />}
      {definitions[definition] && (
        <VideoTextButton title={definitions[definition]} onPress={() => setMenu('definition')} />
      )}
      {props.showNextButton && <IconButton label="下一步" icon={pictures.nextIcon} onPress={() => props.onNext?.()} />}
    </>
  )

  const stage = (
    <VideoWithControls
      video={video}
      poster={source.placeholder}
      notice={prompt}
      buttons={buttons}
      isFull={isFullScreen}
      onToggleFull={() => setFullScreen(!isFullScreen)}
      onControlsChange={(isShown) => props.onControlShowStateChange?.({ state: isShown ? 'show' : 'hide' })}
    >
      {menu && (
        // With a key for each text, the text of the next step starts at the top.
        <VideoMenu key={menu === 'introduce' ? props.stepIntroduce : menu} onClose={() => setMenu(undefined)}>
          {menu === 'definition' && (
            <MenuOptionList
              titles={definitions}
              chosen={definition}
              onChoose={choose((index) => props.onClickDefinition?.({ definition: index }))}
            />
          )}
          {menu === 'step' &&
            step?.sections.map(({ title, items }, section) => (
              <MenuOptionList
                key={section}
                heading={title}
                titles={items}
                chosen={section === step.current.section ? step.current.item : undefined}
                onChoose={choose((index) => props.onClickStep?.({ item: index }))}
              />
            ))}
          {menu === 'introduce' && (
            <HtmlWebView
              html={props.stepIntroduce}
              width={STEP_INTRODUCTION_WIDTH}
              replaceTagStyle={common.whiteWebViewReplaceTagStyle}
              style={styles.introduce}
            />
          )}
        </VideoMenu>
      )}
    </VideoWithControls>
  )
  return (
    <View style={[styles.box, style]}>
      {isFullScreen ? <FullScreen onClose={leaveFullScreen}>{stage}</FullScreen> : stage}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: rpx(750), aspectRatio: 16 / 9, backgroundColor: '#000' },
  introduce: { marginHorizontal: INTRODUCE_MARGIN },
})
