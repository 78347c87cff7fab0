import { Pressable, StyleSheet, View } from 'react-native'
import { CaptionTitle } from '@/components/ui/CaptionTitle'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { openTopTip } from '@/core/dialog/tips'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { dialog } from '@/core/panel/dialog'
import { HOST } from '@/core/router/hosts'
import { withQuery } from '@/core/router/url'
import { settings } from '@/core/settings'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { copyText } from '@/platform/clipboard'
import { CodeInputCard } from './CodeInputCard'
import type { FriendInvitationController } from './FriendInvitationController'
import { TitledCard } from './TitledCard'

const PAGE_TITLE = '邀请好友'
const DEFAULT_REWARD_POINTS = 200

const copyInviteCode = async (code: string) => openTopTip((await copyText(code)) ? '邀请码已复制' : '复制失败')

export function FriendInvitationView({ inviteData, clientData, action }: PageProps<FriendInvitationController>) {
  const code = inviteData.get('code')
  const reward = inviteData.get('point') || DEFAULT_REWARD_POINTS
  const isInvited = Boolean(inviteData.get('sendClientId'))
  const isNew = inviteData.get('isOld') === 0

  const share = () => {
    const name = clientData.get('name') ?? ''
    shareSDK.setConfig({
      title: '一起来做烘焙！',
      desc: `${name}邀请你加入Panquo.加入后你可获得${reward}Mulbo哦！Mulbo可以换取烘焙装备。`,
      imgUrl: clientData.get('image')?.split('&')[0],
      link: withQuery(`${HOST}/invitation`, { clientName: name, inviteCode: code }),
    })
    dialog.openShare()
  }

  return (
    <View style={styles.page}>
      <NavBar title={PAGE_TITLE} left={{ type: 'back' }} />
      <PageScrollView contentContainerStyle={styles.content}>
        <ScaleImage image={settings.downloadQrCode} width={common.size.width / 2} scale={1} style={styles.qrCode} />
        <Text style={styles.caption}>[扫码下载APP]</Text>

        <TitledCard title={PAGE_TITLE} reward={reward}>
          <Text style={styles.caption}>您的邀请码，用来邀请好友</Text>
          <Pressable onPress={() => openTopTip('长按复制你的邀请码')} onLongPress={() => copyInviteCode(code)}>
            <Text style={styles.code}>{code}</Text>
          </Pressable>
          <FilledButton title="邀请" onPress={share} />
        </TitledCard>

        {isInvited && (
          <NoteCard title={`你的设备已被好友“${inviteData.get('sendClientName')}”邀请`} text="每个设备只能被邀请一次" />
        )}
        {!isInvited && isNew && <CodeInputCard reward={reward} confirm={(typed) => action('inviteClient', typed)} />}
        {!isInvited && !isNew && (
          <NoteCard title="你已下载或登录过Panquo，无法填写好友的邀请码" text="赶快邀请好友获得Mulbo吧！" />
        )}

        <TitledCard>
          <CaptionTitle title="提示" style={styles.tips} />
          <Text style={styles.text}>1. 被邀请的Tovli在此之前没有下载或者登录过Panquo；</Text>
          <Text style={styles.text}>2. Tovli下载Panquo后，按照以下步骤填写邀请码即可；</Text>
          <View style={styles.steps}>
            <ScaleImage image={getStepImageUrl(1, '516X894')} width={STEP_IMAGE_WIDTH} />
            <View style={styles.rightSteps}>
              <ScaleImage image={getStepImageUrl(2, '596X390')} width={STEP_IMAGE_WIDTH} />
              <ScaleImage image={getStepImageUrl(3, '598X364')} width={STEP_IMAGE_WIDTH} />
            </View>
          </View>
        </TitledCard>
      </PageScrollView>
    </View>
  )
}

const CARD_CONTENT_MARGIN = 15
const STEP_IMAGE_WIDTH = (common.size.width - 72) / 2
const getStepImageUrl = (index: number, size: string) => `${settings.imageUrl}/invitation.${index}?${size}`

const NoteCard = ({ title, text }: { title: string; text: string }) => (
  <TitledCard>
    <Text style={styles.note}>{title}</Text>
    <Text style={styles.caption}>{text}</Text>
  </TitledCard>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: 20 },
  qrCode: { alignSelf: 'center', marginTop: 20 },
  caption: { marginTop: 10, fontSize: 13, textAlign: 'center', color: common.color.lightgrayFontColor },
  code: { paddingVertical: 12, fontSize: 26, fontWeight: 'bold', letterSpacing: 2, textAlign: 'center' },
  note: { marginHorizontal: 15, fontSize: 15, lineHeight: 22, textAlign: 'center', color: colors.blackA },
  tips: { marginTop: 0, marginLeft: CARD_CONTENT_MARGIN },
  text: { marginTop: 8, marginHorizontal: CARD_CONTENT_MARGIN, fontSize: 14, lineHeight: 22, color: colors.blackA },
  steps: { flexDirection: 'row', gap: 12, marginTop: 15, marginHorizontal: CARD_CONTENT_MARGIN },
  rightSteps: { gap: 50 },
})
