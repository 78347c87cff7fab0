import type { List } from 'immutable'
import { ScrollView, StyleSheet, View } from 'react-native'
import { PreviewImage } from '@/components/content/PreviewImage'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { StepItem } from '../recipe'

interface StepPageProps {
  step: Immutable<StepItem>
  /** All steps of the recipe: in the picture preview, the user can swipe to the pictures of the other steps. */
  steps: List<Immutable<StepItem>>
}

const { width } = common.size

/** A single step in large text, which can be read from some distance while baking. */
export function StepPage({ step, steps }: StepPageProps) {
  const image = step.get('image')
  const pictured = steps.filter((other) => other.get('image'))
  return (
    <ScrollView
      style={styles.page}
      bounces={false}
      contentContainerStyle={[styles.content, !image && styles.withoutImage]}
    >
      {image ? (
        <View style={styles.frame}>
          <PreviewImage
            image={image}
            width={width}
            maxSize={{ width, height: width }}
            watermark={false}
            totalImages={pictured}
            index={pictured.indexOf(step)}
          />
        </View>
      ) : null}
      <Text style={styles.text}>{step.get('text')}</Text>
      {step.get('remark') ? <Text style={styles.remark}>{step.get('remark')}</Text> : null}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { width },
  content: { paddingBottom: rpx(40) },
  withoutImage: { flexGrow: 1, justifyContent: 'center' },
  frame: { width, height: width, alignItems: 'center', justifyContent: 'center' },
  text: {
    marginTop: rpx(40),
    marginHorizontal: rpx(40),
    fontSize: rpx(40),
    lineHeight: rpx(64),
    fontWeight: 'bold',
    color: '#fff',
  },
  remark: {
    marginTop: rpx(24),
    marginHorizontal: rpx(40),
    fontSize: rpx(32),
    lineHeight: rpx(51),
    color: 'rgba(255,255,255,0.7)',
  },
})
