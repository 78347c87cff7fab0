import { useRef, useState } from 'react'
import { Animated, type ScrollView, StyleSheet, View } from 'react-native'
import { useStickyVideo, VIDEO_HEIGHT } from '@/components/content/video/useStickyVideo'
import { VideoShareHeader } from '@/components/content/video/VideoShareHeader'
import { useIsScrolledPast } from '@/components/ui/useIsScrolledPast'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import type { LearnData } from '../learnTypes'
import { LearnBottomBar } from './LearnBottomBar'
import type { LearnController } from './LearnController'
import { DefinitionPicker, LearnMoreMenu } from './LearnMoreMenu'
import { LearnVideo } from './LearnVideo'
import { PlayTypeButton } from './PlayTypeButton'
import { PortionTipDialog } from './PortionTipDialog'
import { StepChainTabs } from './StepChainTabs'
import { StepClassifyTabs } from './StepClassifyTabs'
import { StepContent } from './StepContent'
import { StepGridPanel } from './StepGridPanel'

export type LearnPageProps = PageProps<LearnController> & { data: LearnData }

/**
 * The learn page once the course is loaded: the video, tabs for the steps, and the recipe and instructions of a step.
 */
export function LearnScreen(props: LearnPageProps) {
  const { data, offer, classifyCurrent, stepCurrent, step, isPaused, action } = props
  const groups = data.stepClassify ?? []
  const { title, step: steps = [] } = groups[classifyCurrent] ?? {}
  const scroller = useRef<ScrollView>(null)
  const [areControlsShown, setControlsShown] = useState(false)
  // Let a paused video scroll away with the page only while its controls are shown. The buttons in the page's header
  // are hidden together with the controls: without the video, the user would see an empty header.
  const { scrollY, handleScroll, positionStyle, progress } = useStickyVideo(isPaused && areControlsShown)
  const isScrolledDown = useIsScrolledPast(scrollY, VIDEO_HEIGHT)
  const [isGridShown, setGridShown] = useState(false)
  const chooseStep = (index: number) => {
    // Show the step from its start, even if the user has scrolled down in the previous one. Don't do this when a step
    // begins by itself: the user may be weighing the ingredients, which are often the same. Users who haven't bought the
    // course stay on their step.
    if (props.isApply && isScrolledDown) scroller.current?.scrollTo({ y: 0, animated: false })
    action('setStepCurrent', index)
  }

  const openGrid = () => {
    scroller.current?.scrollTo({ y: 0 })
    setGridShown(true)
  }
  const showPortionTip = () => {
    if (action('showMaterialTip')) page.showView(<PortionTipDialog />)
  }
  const openDefinitions = () => {
    if (!action('checkIsApply')) return
    const choose = (definition: string) => action('changeDefinition', definition)
    page.showView(<DefinitionPicker data={props.definitions} current={props.current} onChange={choose} />)
    action('track', 'pl_click_more_definition')
  }
  const openMenu = () => {
    page.showView(
      <LearnMoreMenu
        onDefinition={openDefinitions}
        onShare={() => action('share')}
        onWechat={() => action('openInWechat')}
      />,
    )
    action('track', 'pl_click_more')
  }

  return (
    <View style={[styles.page, { paddingTop: common.topBarHeight }]}>
      <View style={styles.content}>
        <Animated.ScrollView
          ref={scroller}
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.scrolled}
          scrollEventThrottle={16}
          onScroll={handleScroll}
        >
          {groups.length > 1 && (
            <StepClassifyTabs
              data={groups}
              current={classifyCurrent}
              onChange={(index) => action('setClassifyCurrent', index)}
            />
          )}
          <StepChainTabs
            key={classifyCurrent}
            data={steps}
            current={stepCurrent}
            isShowIndex={data.isForbid === 1}
            onChange={chooseStep}
            onPressMore={openGrid}
          />
          <PlayTypeButton playType={props.playType} onChange={(playType) => action('changePlayType', playType)} />
          {step && <StepContent step={step} onChangeRecipe={showPortionTip} />}
        </Animated.ScrollView>
        <Animated.View style={[styles.video, positionStyle]}>
          <LearnVideo {...props} onChooseStep={chooseStep} onControlsChange={setControlsShown} />
        </Animated.View>
      </View>
      <LearnBottomBar
        isApply={props.isApply}
        isSeries={props.isSeries}
        price={offer?.price}
        originPrice={offer?.originPrice}
        onHomework={() => action('openHomework')}
        onGuider={() => action('askTutor')}
        onCourseware={() => action('openCourseware')}
        onBuy={() => action('buy')}
      />
      {isGridShown && (
        <StepGridPanel data={steps} current={stepCurrent} onChange={chooseStep} onHide={() => setGridShown(false)} />
      )}
      <VideoShareHeader
        progress={progress}
        backText={title}
        controlHidden={Boolean(props.uri) && !areControlsShown}
        shareSource={pictures.moreIcon}
        shareLabel="更多"
        onShare={openMenu}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { flex: 1, overflow: 'hidden' },
  scrolled: { paddingTop: VIDEO_HEIGHT + rpx(20), paddingBottom: rpx(40) },
  video: { position: 'absolute', top: 0, left: 0, right: 0, height: VIDEO_HEIGHT },
})
