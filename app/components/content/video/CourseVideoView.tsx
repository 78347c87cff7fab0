import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { dialog } from '@/core/panel/dialog'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { useStable } from '@/core/util/useStable'
import { HtmlWebView } from '../HtmlWebView'
import { FullScreen } from './FullScreen'
import { useVideo, type VideoSource, type VideoState } from './useVideo'
import { Choices, VideoMenu } from './VideoMenu'
import { IconButton, Notice, TitleButton, VideoStage } from './VideoStage'

/** What the player offers while a video does not get on. */
export const VideoPrompt = { NONE: 0, LOWER_DEFINITION: 1, OTHER_SERVER: 2 } as const
export type VideoPromptType = (typeof VideoPrompt)[keyof typeof VideoPrompt]

const PROMPTS = { 1: '网络不给力，试试标清', 2: '播放不畅，换条线路试试' }

export interface CourseVideoHandle {
  /** The page is in front again. */
  onResume(): void
  onPause(): void
  /** In milliseconds. */
  seekTo(position: number): void
}

interface CourseVideoViewProps {
  ref?: Ref<CourseVideoHandle>
  source: VideoSource
  autoPlay?: boolean
  /** The names of the definitions, and the index of the current one. */
  definitions?: string[]
  definition?: number
  showDefinitionType?: VideoPromptType
  showNextButton?: boolean
  /** The steps of the course, and the index of the current one. */
  step?: { current: { section: number; item: number }; sections: { title: string; items: string[] }[] }
  /** HTML. */
  stepIntroduce?: string
  style?: StyleProp<ViewStyle>

  onStateChange?(event: { state: VideoState }): void
  /** In milliseconds. */
  onTimeChange?(event: { currentTime: number; duration: number }): void
  onControlShowStateChange?(event: { state: 'show' | 'hide' }): void
  onChangeFullscreenState?(event: { state: 'full' | 'small' }): void
  onClickDefinition?(event: { definition: number }): void
  /** The user has taken up the prompt. */
  onChangeDefinition?(event: { type: VideoPromptType }): void
  onNext?(): void
  onClickStep?(event: { item: number }): void
  /** Sets what is shared: the player opens the share panel itself. */
  onShare?(): void
}

const INTRODUCE_WIDTH = 334

/** The player of courses. The page chooses what plays, and hears what the user does. */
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
  const [isFull, setFull] = useState(false)
  const [menu, setMenu] = useState<'definition' | 'step' | 'introduce'>()

  useImperativeHandle(ref, () => ({
    onResume: video.comeBack,
    onPause() {
      setFull(false)
      video.leave()
    },
    seekTo: (position) => video.seek(position / 1000),
  }))

  const tellState = useStable((next: VideoState) => props.onStateChange?.({ state: next }))
  useEffect(() => tellState(state), [state, tellState])
  const tellScreen = useStable((next: 'full' | 'small') => props.onChangeFullscreenState?.({ state: next }))
  useEffect(() => {
    if (!isFull) return
    tellScreen('full')
    return () => tellScreen('small')
  }, [isFull, tellScreen])

  const leaveFull = () => {
    setFull(false)
    setMenu(undefined)
  }
  const share = () => {
    leaveFull()
    props.onShare?.()
    dialog.openShare()
  }
  const isStuck = state === 'prepare' || state === 'error'
  const prompt = isStuck && showDefinitionType !== VideoPrompt.NONE && (
    <Notice
      text={PROMPTS[showDefinitionType]}
      onPress={() => props.onChangeDefinition?.({ type: showDefinitionType })}
    />
  )
  const choose = (tell: (index: number) => void) => (index: number) => {
    setMenu(undefined)
    tell(index)
  }

  const buttons = (
    <>
      {isFull && props.onShare && <IconButton label="分享" icon={pictures.shareIcon} onPress={share} />}
      {props.stepIntroduce ? <TitleButton title="图文" onPress={() => setMenu('introduce')} /> : null}
      {step && <TitleButton title="步骤" onPress={() => setMenu('step')} />}
      {definitions[definition] && <TitleButton title={definitions[definition]} onPress={() => setMenu('definition')} />}
      {props.showNextButton && <IconButton label="下一步" icon={pictures.nextIcon} onPress={() => props.onNext?.()} />}
    </>
  )

  const stage = (
    <VideoStage
      video={video}
      poster={source.placeholder}
      notice={prompt}
      buttons={buttons}
      isFull={isFull}
      onToggleFull={() => setFull(!isFull)}
      onControlsChange={(isShown) => props.onControlShowStateChange?.({ state: isShown ? 'show' : 'hide' })}
    >
      {menu && (
        <VideoMenu onClose={() => setMenu(undefined)}>
          {menu === 'definition' && (
            <Choices
              titles={definitions}
              chosen={definition}
              onChoose={choose((index) => props.onClickDefinition?.({ definition: index }))}
            />
          )}
          {menu === 'step' &&
            step?.sections.map(({ title, items }, section) => (
              <Choices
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
              width={INTRODUCE_WIDTH}
              replaceTagStyle={common.whiteWebViewReplaceTagStyle}
            />
          )}
        </VideoMenu>
      )}
    </VideoStage>
  )
  return (
    <View style={[styles.box, style]}>{isFull ? <FullScreen onClose={leaveFull}>{stage}</FullScreen> : stage}</View>
  )
}

const styles = StyleSheet.create({
  box: { width: rpx(750), aspectRatio: 16 / 9, backgroundColor: '#000' },
})
