import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { ExpertPicture } from './ExpertPicture'
import { type ExpertStatusAndApplication, expertApplicationStates } from './masterTypes'

interface ExpertApplicationStatusProps {
  application: Immutable<ExpertStatusAndApplication>
  apply(): Promise<unknown>
  showProgress(): Promise<unknown>
}

/** Shows the state of the user's application to become an expert, with a button for the next step. */
export function ExpertApplicationStatus({ application, apply, showProgress }: ExpertApplicationStatusProps) {
  const isDeal = application.get('isDeal')
  if (application.get('isMaster') === 1 || isDeal === expertApplicationStates.passed) {
    return (
      <View style={styles.box}>
        <ExpertPicture />
        <Text style={styles.text}>恭喜你已成为了食谱达人</Text>
      </View>
    )
  }
  const getContent = () => {
    switch (isDeal) {
      case expertApplicationStates.none:
        return application.get('hasJurisdiction') === 1
          ? { text: '您当前还不是食谱达人', title: '申请认证', onPress: apply }
          : { text: '您当前还没有成为食谱达人的资格' }
      case expertApplicationStates.refused:
        return {
          text: '已申请未通过，每隔15天可再申请一次',
          title: '审核未通过，查看原因',
          onPress: showProgress,
          style: styles.refused,
        }
      case expertApplicationStates.waiting:
      case expertApplicationStates.inReview:
        return { text: '申请中，可查看进度', title: '查看进度', onPress: showProgress }
      default:
        return { text: '' }
    }
  }
  const { text, title, onPress, style } = getContent()
  return (
    <View style={styles.box}>
      <Text style={styles.text}>{text}</Text>
      {title && <FilledButton title={title} onPress={onPress} style={[styles.button, style]} />}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', marginTop: 15 },
  text: { marginVertical: 10, fontSize: 15, color: colors.blackA },
  button: { width: 220, borderRadius: 20, backgroundColor: common.color.blueColor },
  refused: { backgroundColor: colors.accent },
})
