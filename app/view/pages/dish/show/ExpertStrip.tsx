import type { List } from 'immutable'
import { StyleSheet, View } from 'react-native'
import { FollowButton } from '@/components/content/FollowButton'
import { CaptionTitle } from '@/components/ui/CaptionTitle'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { PersonCard, PersonStrip } from '../topic/PersonCard'
import type { CircleExpert } from './showRecipeModel'

interface ExpertStripProps {
  itemsData: List<Immutable<CircleExpert>>
  follow(clientId: number): void
}

/** Suggests experts to follow. Shown if the feed of followed users is empty. */
export const ExpertStrip = ({ itemsData, follow }: ExpertStripProps) => (
  <>
    <CaptionTitle title="热圈达人" />
    <PersonStrip>
      {itemsData.map((expert) => {
        const clientId = expert.get('clientId')
        return (
          <PersonCard
            key={clientId}
            {...{ clientId }}
            name={expert.get('clientName')}
            image={expert.get('clientImage')}
          >
            <View style={styles.notes}>
              <Text style={styles.note}>{expert.get('recipeNum')}食谱</Text>
              <Text numberOfLines={1} style={[styles.note, styles.circle]}>
                {expert.get('communityName')}
              </Text>
            </View>
            <FollowButton
              {...{ clientId }}
              isFollow={expert.get('isFollow')}
              onPress={() => follow(clientId)}
              style={styles.follow}
            />
          </PersonCard>
        )
      })}
    </PersonStrip>
  </>
)

const styles = StyleSheet.create({
  notes: { flexDirection: 'row', gap: 6 },
  note: { fontSize: 12, color: '#999' },
  circle: { flex: 1, textAlign: 'right' },
  follow: { height: 24, marginTop: 8 },
})
