import { StyleSheet, View } from 'react-native'
import { TitledModal } from '@/components/ui/TitledModal'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { common } from '@/core/style/common'
import { HtmlWebView } from './HtmlWebView'

export interface HtmlNoticeDialogProps extends OverlayProps {
  title?: string
  html: string
}

export const HtmlNoticeDialog = ({ title, html, _viewNode }: HtmlNoticeDialogProps) => (
  <TitledModal title={title} _viewNode={_viewNode}>
    <View style={styles.body}>
      <HtmlWebView html={html} width={common.size.width * 0.75} autoHeight />
    </View>
  </TitledModal>
)

const styles = StyleSheet.create({ body: { alignItems: 'center' } })
