import { StyleSheet } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import { TitledCard } from './TitledCard'

interface CodeInputCardProps {
  reward: number
  confirm(code: string): Promise<boolean>
}

/** Lets the user enter the invite code of the person who recommended the app. */
export function CodeInputCard({ reward, confirm }: CodeInputCardProps) {
  const [code, setCode, draft] = useDraft('invitation code', '')
  return (
    <TitledCard title="输入为你推荐Tovli的邀请码" reward={reward}>
      <TextInput accessibilityLabel="邀请码" style={styles.input} value={code} onChangeText={setCode} />
      <FilledButton title="确定" onPress={() => draft.send(confirm)} />
    </TitledCard>
  )
}

const styles = StyleSheet.create({
  input: {
    height: 44,
    marginTop: 15,
    marginHorizontal: 15,
    borderRadius: 4,
    fontSize: 18,
    textAlign: 'center',
    backgroundColor: common.color.backgroundColor,
  },
})
