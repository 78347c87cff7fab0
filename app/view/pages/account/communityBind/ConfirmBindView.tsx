import { StyleSheet, TouchableOpacity } from 'react-native'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { RoundImage } from '@/components/ui/RoundImage'
import { LoadingView } from '@/core/dialog/LoadingView'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { socialApps } from '../binding/socialApps'
import { FormButton } from '../form/FormButton'
import type { ConfirmBindController } from './ConfirmBindController'

export function ConfirmBindView({ app, ticket, clientData, action }: PageProps<ConfirmBindController>) {
  if (!ticket) return <LoadingView />
  const { name } = socialApps[app]
  const { clientName: owner, clientImage } = ticket
  const nickname = clientData.get('name') ?? ''
  return (
    <PageScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.heading}>
        {owner ? `你要绑定的${name}，已经注册过 Panquo 账号` : `你的${name}，将用于登录当前Panquo 账号「${nickname}」`}
      </Text>
      <RoundImage image={owner ? clientImage : clientData.get('image')} width={rpx(138)} style={styles.avatar} />
      <Text style={styles.name}>{owner || nickname}</Text>
      {owner ? (
        <Text style={styles.warning}>
          如果继续绑定，将无法用{name}登录 Panquo账号
          <Text style={styles.owner}>「{owner}」</Text>，该账号的数据可能丢失，是否继续？
        </Text>
      ) : null}
      <FormButton title={owner ? '继续绑定' : '确定'} onPress={() => action('bindCommunity', ticket.token)} />
      <TouchableOpacity style={styles.cancel} onPress={() => page.back()}>
        <Text style={styles.cancelTitle}>取消</Text>
      </TouchableOpacity>
    </PageScrollView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff' },
  content: {
    paddingTop: common.topBarHeight + rpx(140),
    paddingHorizontal: rpx(60),
  },
  heading: { fontSize: rpx(40), lineHeight: rpx(60), fontWeight: 'bold', color: colors.black31 },
  avatar: { alignSelf: 'center', marginTop: rpx(100) },
  name: { marginTop: rpx(20), marginBottom: rpx(80), fontSize: rpx(30), textAlign: 'center', color: colors.black31 },
  warning: { fontSize: rpx(28), lineHeight: rpx(44), color: colors.black31 },
  owner: { color: common.color.lightgrayFontColor },
  cancel: {
    height: rpx(88),
    marginTop: rpx(30),
    borderRadius: rpx(8),
    borderWidth: rpx(2),
    borderColor: colors.grayB,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cancelTitle: { fontSize: rpx(32), color: colors.blackA },
})
