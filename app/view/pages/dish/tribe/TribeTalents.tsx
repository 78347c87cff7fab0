import type { List } from 'immutable'
import { StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { CaptionTitle } from '@/components/ui/CaptionTitle'
import { RoundImage } from '@/components/ui/RoundImage'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { PersonCard, PersonStrip } from '../topic/PersonCard'
import type { Tribe, TribeChief, TribeTalent } from './tribeTypes'

interface TribeTalentsProps {
  tribe: Immutable<Tribe>
  talents: Immutable<TribeTalent>
}

/**
 * The top contributors of a tribe (a group of users), the points that the current user has earned there, and its rules.
 */
export function TribeTalents({ tribe, talents }: TribeTalentsProps) {
  const total = talents.get('allPoint')
  const rule = tribe.get('rule')
  return (
    <>
      {total.get('clientId') ? (
        <View style={styles.own}>
          <RoundImage image={total.get('clientImage')} width={40} />
          <Text numberOfLines={1} style={styles.ownName}>
            {tribe.get('clientName')}
          </Text>
          <LabeledPoints count={total.get('totalPoint')} title="累计贡献值" />
          <LabeledPoints count={talents.get('monthPoint').get('totalPoint')} title="本月贡献值" />
        </View>
      ) : null}
      <CaptionTitle title="大酋长" />
      <ChiefStrip itemsData={talents.get('grandChiefs')} />
      <CaptionTitle title="小酋长" />
      <ChiefStrip itemsData={talents.get('littleChiefs')} />
      {rule ? (
        <View style={styles.rule}>
          <HtmlWebView html={rule} width={common.size.width - 2 * MARGIN} />
        </View>
      ) : null}
    </>
  )
}

const LabeledPoints = ({ count, title }: { count: number; title: string }) => (
  <View style={styles.points}>
    <Text style={styles.count}>{count}</Text>
    <Text style={styles.note}>{title}</Text>
  </View>
)

const ChiefStrip = ({ itemsData }: { itemsData: List<Immutable<TribeChief>> }) => (
  <PersonStrip>
    {itemsData.map((chief) => {
      const clientId = chief.get('clientId')
      return (
        <PersonCard key={clientId} {...{ clientId }} name={chief.get('clientName')} image={chief.get('clientImage')}>
          <Text numberOfLines={1} style={styles.note}>{`${chief.get('totalPoint')}贡献值`}</Text>
        </PersonCard>
      )
    })}
  </PersonStrip>
)

const MARGIN = 10

const styles = StyleSheet.create({
  own: { flexDirection: 'row', alignItems: 'center', marginTop: MARGIN, padding: 15, backgroundColor: '#fff' },
  ownName: { flex: 1, marginLeft: MARGIN, fontSize: 14, color: common.color.defaultFontColor },
  points: { flex: 1, alignItems: 'center', gap: 4 },
  count: { fontSize: 16, fontWeight: 'bold', color: common.color.defaultFontColor },
  note: { fontSize: 12, color: '#999' },
  rule: { marginTop: 20, padding: MARGIN, backgroundColor: '#fff' },
})
