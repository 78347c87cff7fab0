import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import type { LoadingOrErrorProps } from '@/components/ui/Loading'
import { useKeepCoverUntil } from '@/components/ui/LoadingCover'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { SingleSelector } from '@/components/ui/SingleSelector'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { FramedAvatar } from './FramedAvatar'
import type { MoodWordLists } from './moodTypes'

interface MoodComposerProps {
  image?: string
  /** The words that the user can choose from. An empty record until they're loaded. */
  words: Immutable<MoodWordLists>
  loading: LoadingOrErrorProps
  joinMoodShow(mood: string): Promise<unknown>
}

const WORD_LIST_NAMES = ['color', 'fruit', 'mood'] as const

/** Lets the user describe their mood by choosing three words. */
export function MoodComposer({ image, words, loading, joinMoodShow }: MoodComposerProps) {
  const [chosen, setChosen] = useState({ color: 0, fruit: 0, mood: 0 })
  const getTexts = (list: keyof MoodWordLists) => words.get(list).map((word) => word.get('text'))
  // `words` is an empty record only until it's loaded. After that it contains three lists, even if these are empty.
  const hasFinishedLoading = Boolean(loading.hasFailed) || !words.isEmpty()
  useKeepCoverUntil(hasFinishedLoading)
  const hasWords = WORD_LIST_NAMES.every((list) => words.get(list)?.size)

  const submit = () => {
    const [color, fruit, mood] = WORD_LIST_NAMES.map((list) => getTexts(list).get(chosen[list]))
    return joinMoodShow(`我今天的心情像${color}的${fruit}一样${mood}`)
  }
  const renderColumn = (list: keyof MoodWordLists) => (
    <SingleSelector
      itemsData={getTexts(list)}
      selectedIndex={chosen[list]}
      onChange={(_, index) => setChosen({ ...chosen, [list]: index })}
      style={styles.column}
    />
  )
  if (!hasWords) {
    return (
      <View>
        <FramedAvatar image={image} />
        <LoadMoreFooter hasMore onRetry={hasFinishedLoading ? loading.onRetry : undefined} />
      </View>
    )
  }
  return (
    <View>
      <FramedAvatar image={image} />
      <Text style={styles.beginning}>我今天的心情像</Text>
      <View style={styles.columns}>
        {renderColumn('color')}
        <Text style={styles.text}>的</Text>
        {renderColumn('fruit')}
        <Text style={styles.text}>一样</Text>
        {renderColumn('mood')}
      </View>
      <FilledButton title="提交" onPress={submit} style={styles.button} />
    </View>
  )
}

const text = { flexShrink: 0, fontSize: 15, color: colors.blackA }

const styles = StyleSheet.create({
  beginning: { ...text, marginTop: 20, textAlign: 'center' },
  columns: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  /** Cancels the left margin that `SingleSelector` gives to the words. */
  column: { marginLeft: -13 },
  text,
  button: { alignSelf: 'center', width: 100, marginVertical: 20 },
})
