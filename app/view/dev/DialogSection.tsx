/*
 * Opens each dialog, sheet and tip of the app from a wall of buttons, for the `dialogs` entry of
 * the `/dev` page. A table maps a button's name to the function that opens its example, either
 * through the `dialog` helper or by handing an element to `page.showView`. The loading view and
 * the slide modal are part of the section's own tree instead, and the modal is controlled by local
 * state.
 */
import { List } from 'immutable'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { HtmlNoticeDialog } from '@/components/content/HtmlNoticeDialog'
import { ReportDialog } from '@/components/content/ReportDialog'
import { ActionSheet } from '@/components/ui/ActionSheet'
import { CenterOverlay } from '@/components/ui/CenterOverlay'
import { DimOverlay } from '@/components/ui/DimOverlay'
import { FilledButton } from '@/components/ui/FilledButton'
import { ModalFrame } from '@/components/ui/ModalFrame'
import { ShareCardPopup } from '@/components/ui/ShareCardPopup'
import { SlideModal } from '@/components/ui/SlideModal'
import { TitledModal } from '@/components/ui/TitledModal'
import { AlertView } from '@/core/dialog/AlertView'
import { LoadingView } from '@/core/dialog/LoadingView'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { settings } from '@/core/settings'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'

const pictureUrl = `${settings.imageUrl}/scene.birthday-cake.strawberry.1?750X1000`
/**
 * Twelve copies of a 40-character text, 480 characters in all, to show how a dialog deals with a
 * long body.
 */
const LONG_TEXT = '黄油提前软化，面粉过筛两次。烤箱预热十分钟，中层上下火一百八十度，烤到表面金黄。'.repeat(12)
/**
 * The buttons carry no handlers, so these alerts show only layout and whatever a press does by
 * default.
 */
const yesNoButtons = [{ text: '再想想' }, { text: '好的' }]
/**
 * The position in the array becomes the id, so the ids are 0, 1 and 2.
 */
const reportReasons = List(
  ['广告', '内容不适', '抄袭他人作品'].map((text, reportReasonId) => ({ reportReasonId, text })),
)

/**
 * The key is both the button's text and its React key, so it must be unique; the buttons appear in
 * the order of the entries. The functions may use `CenterOverlayExample` and `styles`, which are
 * defined further down, because they run on a press, when the module has been evaluated. Creating
 * those elements directly in the table would fail while the module loads.
 */
const dialogExamples: Record<string, () => unknown> = {
  message: () => dialog.message('已保存'),
  // The second argument runs on confirmation, so the message about the deletion shows that the
  // callback was reached. Nothing is deleted.
  confirm: () => dialog.confirm('确定删除这篇食谱吗？', () => dialog.message('已删除')),
  input: () => dialog.input('给作品起个名字', (typed) => dialog.message(`「${typed}」`)),
  'alert, cover': () =>
    page.showView(
      <AlertView title="是否发布" coverImage={pictures.emptyList} text="发布后所有人都能看到" buttons={yesNoButtons} />,
    ),
  'alert, vertical': () => page.showView(<AlertView mode="alertVertical" title="选择" buttons={yesNoButtons} />),
  openCommentWarn: () => dialog.openCommentWarn(() => dialog.message('手机已绑定')),
  openLoading: () => dialog.openLoading(3000),
  openTopTip: () => dialog.openTopTip('操作成功'),
  openErrorTopTip: () => dialog.openErrorTopTip('网络连接已断开'),
  openExceptionTopTip: () => dialog.openExceptionTopTip('当前网络存在异常'),
  openToast: () => dialog.openToast('已复制'),
  openCopyTip: () => dialog.openCopyTip('一段文字', { top: 200, left: 150 }),
  openWxShareTip: () => dialog.openWxShareTip('分享到朋友圈\n可查看当前排行榜！'),
  openShare: () => dialog.openShare(),
  'openShare, others': () =>
    dialog.openShare(
      ['config', 'trash', 'clip', 'report', 'card'].map((type) => ({ type, onPress: () => dialog.message(type) })),
    ),
  openAdd: () => dialog.openAdd({ draftNum: 3 }),
  // The same picture twice, so the viewer has more than one page.
  previewImage: () => dialog.previewImage([{ url: pictureUrl }, { url: pictureUrl }], 1, true),
  openImageUpload: withPickErrorMessage(() =>
    dialog.openImageUpload({ onSuccess: (urls) => dialog.message(`${urls.length}`) }),
  ),
  openPushMessage: () =>
    dialog.openPushMessage({ message: '你关注的老师发布了新课程，现在报名还有优惠哦，快来看看吧' }),
  ActionSheet: () =>
    page.showView(
      <ActionSheet
        buttons={[{ text: '管理食谱', style: styles.caption }, { text: '移到最前' }, { text: '删除' }]}
        otherButton={{ text: '取消' }}
      />,
    ),
  // Uses a wrapper component, while most other examples pass the dialog itself to `showView`.
  CenterOverlay: () => page.showView(<CenterOverlayExample />),
  DimOverlay: () => page.showView(<DimOverlay onPress={() => dialog.message('已关闭')} />),
  ModalFrame: () => page.showView(<ModalFrame onlyAnswer />),
  TitledModal: () =>
    page.showView(
      <TitledModal title="烘焙小贴士">
        <Text style={styles.body}>{LONG_TEXT}</Text>
      </TitledModal>,
    ),
  HtmlNoticeDialog: () => page.showView(<HtmlNoticeDialog title="活动规则" html={`<p>${LONG_TEXT}</p>`} />),
  ShareCardPopup: () => page.showView(<ShareCardPopup image={pictureUrl} />),
  ReportDialog: () =>
    page.showView(
      <ReportDialog reasons={reportReasons} clientId={1} onReason={(reason) => dialog.message(`举报：${reason}`)} />,
    ),
}

/**
 * None of the code in this section sets `_viewNode`; it is declared for a value that arrives from
 * outside with the shown view. Since the view is this wrapper, the props must be spread onto
 * CenterOverlay, or the value would end here. They come after `style`, so a passed `style` would
 * win.
 */
const CenterOverlayExample = (props: { _viewNode?: number }) => (
  <CenterOverlay style={styles.centred} {...props}>
    <Text style={styles.body}>点击空白处关闭</Text>
  </CenterOverlay>
)

/**
 * SlideModal has its own button outside the table, because it opens through the `visible` prop and
 * the table's functions have no access to this component's state.
 */
export function DialogSection() {
  // Cleared both by the finish button and by `onDismiss`. If the dismissal didn't clear it, the
  // state would still say open, and the next press on the sample would have no effect.
  const [isWriting, setWriting] = useState(false)
  // Kept in the section and not in the sheet, so the typed text is still there when the modal is
  // opened again. It is lost when another section is chosen.
  const [text, setText] = useState('')
  return (
    <View>
      <View style={styles.samples}>
        {Object.entries(dialogExamples).map(([name, open]) => (
          <Pressable key={name} style={styles.sample} onPress={open}>
            <Text>{name}</Text>
          </Pressable>
        ))}
        <Pressable style={styles.sample} onPress={() => setWriting(true)}>
          <Text>SlideModal</Text>
        </Pressable>
      </View>
      <LoadingView style={styles.loading} />
      <SlideModal visible={isWriting} onDismiss={() => setWriting(false)}>
        <View style={styles.sheet}>
          <TextInput autoFocus multiline style={styles.input} value={text} onChangeText={setText} />
          <FilledButton title="完成" onPress={() => setWriting(false)} />
        </View>
      </SlideModal>
    </View>
  )
}

/**
 * `centred` leaves 45 at each side of the overlay: on a screen 390 wide, it is 300 wide.
 */
const styles = StyleSheet.create({
  samples: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 15 },
  sample: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 4, backgroundColor: '#fff' },
  loading: { minHeight: 100 },
  caption: { color: '#999', fontSize: 13 },
  body: { padding: 20, lineHeight: 22 },
  centred: { width: common.size.width - 90 },
  sheet: { flex: 1, paddingTop: 60, backgroundColor: '#fff' },
  input: { height: 200, margin: 15, padding: 10, backgroundColor: '#F5F7F9' },
})
