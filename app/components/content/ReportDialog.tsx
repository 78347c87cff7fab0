import type { List } from 'immutable'
import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import { FilledButton } from '@/components/ui/FilledButton'
import { AlertView } from '@/core/dialog/AlertView'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { type SendResult, useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { message } from '@/core/util/message'
import type { ReportReason } from './reportModel'

const MAX_REASON_LENGTH = 140

export interface ReportDialogProps extends OverlayProps {
  reasons: List<ReportReason>
  /** Id of the user to report. */
  clientId: number
  /**
   * Called when the user has confirmed the report. Should return or resolve to false if the report couldn't be sent:
   * then a typed reason is kept as a draft.
   */
  onReason: (reason: string) => SendResult
}

export function ReportDialog({ reasons, clientId, onReason, _viewNode }: ReportDialogProps) {
  const [isTyping, setTyping] = useState(false)
  const [typed, setTyped, draft] = useDraft(`report ${clientId}`, '')

  const toggleInput = () => {
    common.layoutAnimation('spring')
    setTyping(!isTyping)
  }
  const changeReason = (text: string) => {
    if (text.length > MAX_REASON_LENGTH) message('理由不能超过140个字哦~')
    else setTyped(text)
  }
  const submit = (reason: string) => {
    if (!reason.trim()) {
      message('请输入举报理由')
      return
    }
    overlays.hideView(_viewNode)
    overlays.showView({
      view: (
        <AlertView
          title="温馨提示"
          titleStyle={styles.confirmTitle}
          detailText="一经举报TA将从你的世界永远消失并不能找回，请慎重!"
          detailStyle={styles.warning}
          text="是否举报该用户?"
          buttons={[{ text: '取消' }, { text: '确定', onPress: () => draft.send(() => onReason(reason)) }]}
        />
      ),
    })
  }

  return (
    <CenterOverlay style={styles.box} _viewNode={_viewNode}>
      <ScrollView keyboardShouldPersistTaps="handled">
        {!isTyping &&
          reasons.map(({ reportReasonId, text }) => (
            <Pressable key={reportReasonId} style={styles.row} onPress={() => submit(text)}>
              <Text style={styles.reason}>{text}</Text>
            </Pressable>
          ))}
        <Pressable style={[styles.row, styles.other]} onPress={toggleInput}>
          <Text style={styles.reason}>其他</Text>
          {!isTyping && <Text style={styles.hint}>编辑举报内容(限140字)</Text>}
        </Pressable>
        {isTyping && (
          <View style={styles.form}>
            <TextInput
              style={styles.input}
              multiline
              autoFocus
              blurOnSubmit
              placeholder="编辑举报理由(限140字)"
              placeholderTextColor={common.color.placeholderTextColor}
              value={typed}
              onChangeText={changeReason}
            />
            <FilledButton title="举报" style={styles.submit} onPress={() => submit(typed)} />
          </View>
        )}
      </ScrollView>
    </CenterOverlay>
  )
}

const styles = StyleSheet.create({
  box: { width: common.size.width * 0.87, maxHeight: common.size.height * 0.7, borderRadius: 10, overflow: 'hidden' },
  row: {
    minHeight: 50,
    paddingHorizontal: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: '#dcdcdc',
  },
  other: { borderBottomWidth: 0 },
  reason: { fontSize: common.size.bigTextFontSize, color: common.color.defaultFontColor },
  hint: { fontSize: common.size.middleTextFontSize, color: common.color.placeholderTextColor },
  form: { padding: 15, paddingTop: 0 },
  input: {
    height: 100,
    padding: 10,
    borderRadius: 4,
    backgroundColor: common.color.backgroundColor,
    fontSize: common.size.middleTextFontSize,
    color: common.color.defaultFontColor,
  },
  submit: { marginHorizontal: 0 },
  confirmTitle: { fontSize: 16 },
  warning: { color: common.color.themeColor },
})
