import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import type { CourseIntroduce } from '@/view/shared/educationTypes'

export const CoursewareSummaryItem = ({ data: { title, introduce } }: { data: CourseIntroduce }) => (
  <View>
    {title ? <SectionTitle title={title} /> : null}
    <HtmlWebView
      html={introduce}
      width={rpx(690)}
      replaceTagStyle={common.webViewReplaceTagStyle}
      style={styles.text}
    />
  </View>
)

const styles = StyleSheet.create({ text: { marginTop: rpx(20), marginLeft: rpx(30) } })
