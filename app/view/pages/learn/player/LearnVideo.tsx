import { StyleSheet, View } from 'react-native'
import { CourseVideoView } from '@/components/content/video/CourseVideoView'
import { VideoNotice } from '@/components/content/video/VideoWithControls'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import type { LearnPageProps } from './LearnScreen'

interface LearnVideoProps extends LearnPageProps {
  onChooseStep(index: number): void
  onControlsChange(isShown: boolean): void
}

/** Plays the video of the current step, or its free preview. */
export function LearnVideo(props: LearnVideoProps) {
  const { player, data, uri, videoId, initialTime, definitions, current, step, action } = props
  const { classifyCurrent, stepCurrent } = props
  const steps = data.stepClassify?.[classifyCurrent]?.step ?? []
  const placeholder = data.image
  if (!uri) {
    return (
      <View style={styles.cover}>
        <SignedImage source={{ uri: placeholder }} style={StyleSheet.absoluteFill} />
        {props.isPaymentPending && <VideoNotice text="付款正在确认，确认后自动播放" />}
      </View>
    )
  }
  return (
    <CourseVideoView
      ref={player}
      source={{ uri, id: videoId, initialTime, placeholder }}
      autoPlay
      definitions={definitions.map(({ key }) => key)}
      definition={current ? definitions.indexOf(current) : -1}
      showDefinitionType={props.showDefinitionType}
      showNextButton={props.hasNext}
      step={{
        current: { section: 0, item: stepCurrent },
        sections: [{ title: '步骤课程', items: steps.map(({ title }, index) => title || `视频${index + 1}`) }],
      }}
      stepIntroduce={step?.coverTitle}
      onStateChange={({ state }) => action('followState', state)}
      onTimeChange={(time) => action('followTime', videoId, time)}
      onControlShowStateChange={({ state }) => props.onControlsChange(state === 'show')}
      onClickDefinition={({ definition }) => action('changeDefinition', definitions[definition].key)}
      onChangeDefinition={() => action('acceptOffer')}
      onNext={() => props.onChooseStep(stepCurrent + 1)}
      onClickStep={({ item }) => props.onChooseStep(item)}
      onShare={() => action('setShareConfig')}
    />
  )
}

const styles = StyleSheet.create({
  // Dark, so that the white buttons of the header are visible until the picture has loaded.
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black31 },
})
