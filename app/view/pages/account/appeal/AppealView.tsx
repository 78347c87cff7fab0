import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { CaptionTitle } from '@/components/ui/CaptionTitle'
import { FilledButton } from '@/components/ui/FilledButton'
import { LoadingOrError } from '@/components/ui/Loading'
import { LoadingCover } from '@/components/ui/LoadingCover'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'
import type { AppealController } from './AppealController'
import { AppealFields } from './AppealFields'
import type { BlockAppeal } from './appealModel'

const stateLabels: Record<number, string | undefined> = { 1: '待审核', 2: '处理中', 3: '申诉失败', 4: '申诉成功' }

export function AppealView({ appeals, tipData, loading, action }: PageProps<AppealController>) {
  const [isAppealing, setAppealing] = useState(false)
  const leave = () => action('logout')
  return (
    <View style={styles.page}>
      <NavBar title="账号申诉" />
      <LoadingCover isTopLoaded={Boolean(tipData) || loading.hasFailed}>
        <PageScrollView contentContainerStyle={styles.content}>
          <View style={styles.block}>
            <CaptionTitle title="申诉须知" />
            {tipData ? (
              <HtmlWebView html={tipData} width={common.size.width - 20} style={styles.notice} />
            ) : (
              <LoadingOrError {...loading} />
            )}
          </View>
          {appeals.length > 0 ? (
            <>
              <View style={styles.block}>
                <CaptionTitle title="申诉状态" />
                {appeals.map((appeal) => (
                  <AppealDetails key={appeal.blocklistAppealsId} {...appeal} />
                ))}
              </View>
              <FilledButton title="返回首页" style={styles.leave} onPress={leave} />
            </>
          ) : (
            <>
              <View style={styles.choices}>
                <ChoiceButton title="我要申诉" onPress={() => setAppealing(true)} />
                <View style={styles.divider} />
                <ChoiceButton title="不需要申诉谢谢" onPress={leave} />
              </View>
              {isAppealing && (
                <AppealFields
                  fetchCode={(phone) => action('fetchCode', phone)}
                  onAppeal={(form) => action('appeal', form)}
                  onCheckStatus={(form) => action('fetchAppealStatus', form)}
                />
              )}
            </>
          )}
        </PageScrollView>
      </LoadingCover>
    </View>
  )
}

function ChoiceButton({ title, onPress }: { title: string; onPress(): unknown }) {
  const [press, isWaiting] = useOneAtATime(onPress)
  return (
    <TouchableOpacity style={[styles.choice, isWaiting && styles.waiting]} onPress={press}>
      <Text style={styles.choiceTitle}>{title}</Text>
    </TouchableOpacity>
  )
}

const AppealDetails = ({ nickname, phone, state, results, createTime }: BlockAppeal) => (
  <View style={styles.appeal}>
    <Text style={styles.line}>用户名：{nickname}</Text>
    <Text style={styles.line}>手机号：{phone}</Text>
    <Text style={styles.line}>申诉状态：{stateLabels[state]}</Text>
    {results ? <Text style={styles.line}>失败原因：{results}</Text> : null}
    <Text style={styles.line}>申诉时间：{createTime}</Text>
  </View>
)

const { themeColor, lightgrayBorderColor, grayFontColor } = common.color

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: 30 },
  block: { paddingBottom: 10, backgroundColor: '#fff' },
  notice: { marginTop: 10, marginLeft: 10 },
  choices: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    borderTopWidth: 1,
    borderTopColor: lightgrayBorderColor,
    backgroundColor: '#fff',
  },
  choice: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
  waiting: { opacity: 0.4 },
  choiceTitle: { fontSize: 14, color: themeColor },
  divider: { width: 1, height: 16, backgroundColor: lightgrayBorderColor },
  appeal: { margin: 10, marginBottom: 0 },
  line: { fontSize: 14, lineHeight: 24, color: grayFontColor },
  leave: { marginTop: 20, backgroundColor: themeColor },
})
