import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { confirm } from '@/core/dialog/confirm'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { SettingRow, SwitchRow } from '../setting/SettingRow'
import type { PushSettingController } from './PushSettingController'
import type { PushTopic } from './pushSwitchModel'

const PUSH_ON = 1
const PUSH_OFF = 2

const topicGroups: [field: PushTopic, title: string][][] = [
  [
    ['follow', '有人关注我'],
    ['reward', '有人打赏我'],
    ['comment', '有人评论我'],
  ],
  [['questionAnswer', '我的问答']],
  [['course', '我的课程']],
]

export function PushSettingView({ data, isOn, action }: PageProps<PushSettingController>) {
  const askToSwitchOff = () => confirm('是否关闭推送', () => action('switchPush', false))
  return (
    <View style={styles.page}>
      <NavBar title="推送设置" left={{ type: 'back' }} />
      <PageScrollView>
        <View style={styles.group}>
          <SettingRow title="系统推送通知" onPress={isOn ? askToSwitchOff : undefined}>
            <Text style={styles.grey}>{isOn ? '已开启' : '已关闭'}</Text>
          </SettingRow>
        </View>
        {isOn ? (
          topicGroups.map((group) => (
            <View key={group[0][0]} style={styles.group}>
              {group.map(([field, title]) => (
                <SwitchRow
                  key={field}
                  title={title}
                  // The server may send "1": `normalizeData` doesn't know that these fields are numbers.
                  value={Number(data.get(field)) === PUSH_ON}
                  onValueChange={(value) => action('setPush', { [field]: value ? PUSH_ON : PUSH_OFF })}
                />
              ))}
            </View>
          ))
        ) : (
          <PushDisabledNotice onEnable={() => action('switchPush', true)} />
        )}
      </PageScrollView>
    </View>
  )
}

const PushDisabledNotice = ({ onEnable }: { onEnable(): void }) => (
  <View style={styles.off}>
    <Text style={styles.grey}>你将无法收到Tovli消息及Panquo的优惠活动通知</Text>
    <SignedImage source={pictures.pushOff} style={styles.picture} />
    <TouchableOpacity style={styles.enable} onPress={onEnable}>
      <Text style={styles.enableTitle}>开启</Text>
    </TouchableOpacity>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** The page's background shows through the gaps, as lines between the rows. */
  group: { marginTop: rpx(20), gap: rpx(2) },
  grey: { fontSize: rpx(28), textAlign: 'center', color: common.color.lightgrayFontColor },
  off: { alignItems: 'center', marginTop: rpx(80) },
  picture: { width: 150, height: 150, marginVertical: rpx(50) },
  enable: {
    width: rpx(300),
    height: rpx(80),
    borderRadius: rpx(8),
    borderWidth: rpx(2),
    borderColor: colors.orangeB,
    alignItems: 'center',
    justifyContent: 'center',
  },
  enableTitle: { fontSize: rpx(30), color: colors.orangeB },
})
