import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { ExpertApplicationStatus } from './ExpertApplicationStatus'
import type { MasterApplyController } from './MasterApplyController'

export function MasterApplyView({ rules, application, state, action }: PageProps<MasterApplyController>) {
  return (
    <View style={styles.page}>
      <NavBar title="Panquo" left={{ type: 'back' }} />
      <PageScrollView contentContainerStyle={styles.content}>
        <HtmlWebView html={rules.get('content')} width={common.size.width} />
        <Text style={styles.heading}>您当前的状态？</Text>
        {application.isEmpty() ? (
          <LoadMoreFooter
            hasMore
            // The request fails if the session has expired: in that case, open the login page instead of retrying.
            onRetry={state.hasFailed ? () => page.checkLogin(state.onRetry) : undefined}
          />
        ) : (
          <ExpertApplicationStatus
            application={application}
            apply={() => action('applyMedalApi')}
            showProgress={() => action('showProgress')}
          />
        )}
        <Text style={styles.hint}>每隔15天可申请一次{'\n'}将在3个工作日内完成审核并私信通知结果</Text>
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: 20 },
  heading: { marginTop: 10, fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: colors.black31 },
  hint: { marginTop: 30, fontSize: 13, lineHeight: 22, textAlign: 'center', color: '#999' },
})
