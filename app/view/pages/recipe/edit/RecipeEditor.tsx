import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { KeyboardSpacer, useIsTyping } from '@/components/ui/KeyboardSpacer'
import { NavBar } from '@/components/ui/NavBar'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { analyseModule } from '@/core/errors/analyseModule'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { TopicChips } from '@/view/shared/TopicChips'
import { CoverInput } from '../CoverInput'
import { ClassifyPicker } from '../classify/ClassifyPicker'
import { FormSectionTitle } from '../FormSectionTitle'
import type { ImmutableRecipeFields } from '../recipe'
import { ChipBar } from './ChipBar'
import { MaterialEditor } from './MaterialEditor'
import { ModalTextField } from './ModalTextField'
import type { RecipeEditController } from './RecipeEditController'
import { ServingsInput } from './ServingsInput'
import { StepSection } from './StepSection'
import { UnsavedChangesBanner } from './UnsavedChangesBanner'

export type RecipeEditProps = PageProps<RecipeEditController>

const SERVING_UNITS = ['寸/圆模', '人份', '份', '个', '块', '片', '条', '克']
const UNIT_BAR_HEIGHT = 50
/** Time that the keyboard needs to open. Scrolling has to wait for it. */
const SCROLL_DELAY_MS = 250

export function RecipeEditor(props: RecipeEditProps) {
  const { recipeData: recipe, unsaved, materialTips, limitData, classifyData, action } = props
  const [isUnitFocused, setUnitFocused] = useState(false)
  const isTypingUnit = useIsTyping(isUnitFocused)
  const scroll = useRef<ScrollView>(null)
  const scrollY = useRef(0)

  const recipeId = recipe.get('contentId')
  const change = (changes: Partial<ImmutableRecipeFields>) => action('recipeDataOnChange', changes)
  const changeQuantity = (quantity: string) => {
    change({ quantity: Number(quantity) })
    analyseModule.trackEventWithMap('click_recip_', { page: '作品' })
  }
  const focusUnit = () => {
    setUnitFocused(true)
    // Scroll the field up by the height of the bar with suggested units, which would otherwise cover the field.
    setTimeout(() => scroll.current?.scrollTo({ y: scrollY.current + UNIT_BAR_HEIGHT }), SCROLL_DELAY_MS)
  }

  return (
    <View style={styles.page}>
      <NavBar
        title="创建食谱"
        left={{ title: '取消', titleStyle: styles.orange, onPress: () => action('cancel') }}
        right={{ title: '存草稿', titleStyle: styles.orange, onPress: () => action('saveDraft') }}
      />
      <UnsavedChangesBanner unsaved={unsaved} />
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="always"
        removeClippedSubviews
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          scrollY.current = nativeEvent.contentOffset.y
        }}
      >
        <CoverInput
          image={recipe.get('coverImage')}
          width={common.size.width}
          onChange={(coverImage) => change({ coverImage })}
          onOriginChange={(image) => change({ image })}
        />
        <ModalTextField
          text={recipe.get('title')}
          placeholder="添加标题"
          title="标题"
          modalPlaceholder="请在这里输入你的标题"
          textStyle={styles.title}
          draftName={`recipe ${recipeId} title`}
          onChange={(text) => change({ title: text.replace(/[\r\n]/g, '').trim() })}
        />
        <View style={styles.line} />
        <ModalTextField
          text={recipe.get('summary')}
          placeholder="输入关于这道美食的故事"
          title="简介"
          modalPlaceholder="输入关于这道美食的故事"
          draftName={`recipe ${recipeId} summary`}
          onChange={(summary) => change({ summary })}
        />
        <View style={styles.servings}>
          <SectionTitle title="份量" style={styles.servingsTitle} titleStyle={styles.flush} />
          <ServingsInput
            quantity={recipe.get('quantity')}
            unit={recipe.get('unit')}
            changeQuantity={changeQuantity}
            unitOnChange={(unit) => change({ unit })}
            onFocusUnit={focusUnit}
            onBlurUnit={() => setUnitFocused(false)}
          />
        </View>
        <SectionTitle title="用料" />
        <MaterialEditor
          itemsData={recipe.get('material')}
          units={materialTips}
          draftName={`recipe ${recipeId} material`}
          onChange={(material) => change({ material })}
        />
        <StepSection recipeId={recipeId} steps={recipe.get('step')} action={action} />
        <SectionTitle title="小贴士" />
        <ModalTextField
          text={recipe.get('tip')}
          placeholder="添加小贴士，提醒Tovli们注意细节。"
          title="小贴士"
          modalPlaceholder="请在这里输入你的贴士"
          textStyle={styles.tip}
          draftName={`recipe ${recipeId} tip`}
          onChange={(tip) => change({ tip })}
        />
        <View style={styles.line} />
        <FormSectionTitle title="推荐分类" />
        <ClassifyPicker
          itemsData={classifyData}
          value={recipe.get('classify')}
          onChange={(classify) => change({ classify })}
          load={() => action('fetchClassify')}
        />
        <FormSectionTitle title="食谱标签（选填）" />
        <TopicChips
          itemsData={limitData}
          value={recipe.get('communityId')}
          onChange={(communityId) => change({ communityId })}
        />
        <View style={styles.line} />
        <TouchableOpacity accessibilityRole="button" style={styles.delete} onPress={() => action('deleteRecipeData')}>
          <Text style={styles.deleteText}>删除这个食谱</Text>
        </TouchableOpacity>
        <BottomButton title="发布食谱" onPress={() => action('publishData')} />
      </ScrollView>
      <KeyboardSpacer />
      {/* This bar covers a part of the page. If it took up space, the page would move when the bar disappears. */}
      {isTypingUnit && <ChipBar itemsData={SERVING_UNITS} onSelect={(unit) => change({ unit })} style={styles.units} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  orange: { color: colors.orangeA },
  title: { fontSize: 23, lineHeight: 32, fontWeight: 'bold' },
  line: { height: 1 / common.pixelRatio, marginHorizontal: 15, marginVertical: 5, backgroundColor: colors.grayB },
  servings: { marginTop: 10, alignItems: 'center', justifyContent: 'center' },
  servingsTitle: { position: 'absolute', left: 0 },
  flush: { paddingTop: 0 },
  tip: { fontSize: 14, lineHeight: 22 },
  delete: { alignSelf: 'flex-end', padding: 15 },
  deleteText: { fontSize: 14, color: '#999' },
  units: { position: 'absolute', bottom: common.bottomSpace, left: 0, right: 0 },
})
