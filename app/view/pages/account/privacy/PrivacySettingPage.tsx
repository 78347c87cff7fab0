import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { privacyConsent } from '@/core/device/privacyConsent'
import { personalizationSetting } from '@/core/device/storedSwitches'
import { AlertView } from '@/core/dialog/AlertView'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { usePageNavigation } from '@/core/page/usePageNavigation'
import { Container } from '@/core/style/Container'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { SettingRow, SwitchRow } from '../setting/SettingRow'

const PERSONALIZED_ADS_NOTE = '关闭后，我们不会再基于你的使用记录展示个性化广告。你看到的广告数量不变，但相关性会降低。'

export function PrivacySettingPage() {
  const { go } = usePageNavigation()
  const [isContentOn, setContentOn] = useState(true)
  const [areAdsOn, setAdsOn] = useState(false)
  const [isBasicMode, setBasicMode] = useState(false)
  const loadAdSetting = () => privacyConsent.isPersonalizedAdEnabled().then(setAdsOn)

  // biome-ignore lint/correctness/useExhaustiveDependencies: load the settings only on mount
  useEffect(() => {
    personalizationSetting.get().then(setContentOn)
    privacyConsent.isBasicMode().then(setBasicMode)
    loadAdSetting()
  }, [])

  const agree = async () => {
    if (!(await privacyConsent.agree())) return
    setBasicMode(false)
    loadAdSetting()
    page.showView(
      <AlertView
        title="已同意《隐私政策》"
        text="完整功能已开启。部分服务（如消息推送、网页内核）将在下次启动应用时完全生效。"
        buttons={[{ text: '确定' }]}
      />,
    )
  }
  const switchContent = (isOn: boolean) => {
    setContentOn(isOn)
    personalizationSetting.set(isOn)
  }
  const switchAds = async (isOn: boolean) => {
    setAdsOn(isOn)
    if (!(await privacyConsent.setPersonalizedAdEnabled(isOn))) loadAdSetting()
  }

  return (
    <Container style={styles.page}>
      <NavBar title="隐私设置" left={{ type: 'back' }} />
      <PageScrollView contentContainerStyle={styles.content}>
        {isBasicMode && <BasicModeNotice onAgree={agree} />}
        <Text style={styles.heading}>个性化与广告</Text>
        <SwitchRow title="个性化内容推荐" value={isContentOn} onValueChange={switchContent} />
        <SwitchRow title="个性化广告推荐" value={areAdsOn} onValueChange={switchAds} />
        <Text style={styles.note}>{PERSONALIZED_ADS_NOTE}</Text>
        <LinkRow title="广告说明" onPress={() => go('/privacy/ad')} />
        <Text style={styles.heading}>第三方与个人信息</Text>
        <LinkRow title="第三方 SDK 目录与个人信息对外提供清单" onPress={privacyConsent.openPolicy} />
        <LinkRow title="注销账号" onPress={() => go('/logoff')} />
      </PageScrollView>
    </Container>
  )
}

/** Shown to users who have declined the privacy policy: lists what they can't use, with a button to agree. */
const BasicModeNotice = ({ onAgree }: { onAgree(): void }) => (
  <View style={styles.notice}>
    <Text style={styles.noticeTitle}>当前处于基本功能模式</Text>
    <Text style={styles.noticeText}>
      你此前选择了不同意《隐私政策》，因此登录、发布、购买、消息推送、个性化推荐与广告等服务暂时不可用。浏览食谱、搜索内容等基本功能不受影响。你可以随时同意《隐私政策》以开启完整功能。
    </Text>
    <FilledButton
      title="同意《隐私政策》并开启完整功能"
      style={styles.agree}
      textStyle={styles.agreeTitle}
      onPress={onAgree}
    />
  </View>
)

const LinkRow = ({ title, onPress }: { title: string; onPress(): void }) => (
  <SettingRow title={title} onPress={onPress}>
    <SignedImage source={images.client.accessory} style={styles.arrow} />
  </SettingRow>
)

const { lightgrayFontColor, deepThemeColor, grayTabbarColor } = common.color

const styles = StyleSheet.create({
  page: { backgroundColor: common.color.backgroundColor },
  /** The page's background shows through the gaps, as lines between the rows. */
  content: { gap: rpx(2), paddingBottom: rpx(40) },
  notice: { margin: rpx(30), marginBottom: 0, padding: rpx(30), borderRadius: rpx(16), backgroundColor: '#FDEEEE' },
  noticeTitle: { fontSize: rpx(32), fontWeight: 'bold', color: deepThemeColor },
  noticeText: { marginVertical: rpx(20), fontSize: rpx(26), lineHeight: rpx(42), color: colors.blackA },
  agree: {
    height: rpx(76),
    marginTop: 0,
    marginHorizontal: 0,
    borderRadius: rpx(38),
    backgroundColor: deepThemeColor,
  },
  agreeTitle: { fontSize: rpx(28) },
  heading: {
    marginTop: rpx(40),
    marginBottom: rpx(16),
    marginHorizontal: rpx(30),
    fontSize: rpx(26),
    color: lightgrayFontColor,
  },
  note: { margin: rpx(30), marginTop: rpx(16), fontSize: rpx(24), lineHeight: rpx(38), color: lightgrayFontColor },
  arrow: { width: rpx(26), height: rpx(26), tintColor: grayTabbarColor },
})
