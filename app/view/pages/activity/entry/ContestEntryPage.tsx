import { useState } from 'react'
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { FootBar } from '../FootBar'
import type { EntryPageProps } from './entryPageProps'

/** Page of an entry in a contest. Each user has only one vote, so a dialog asks for confirmation before it's cast. */
export function ContestEntryPage({ entry, setShare, vote }: EntryPageProps) {
  const [dialog, setDialog] = useState<'question' | 'finished' | 'success'>()
  const close = () => setDialog(undefined)
  const castVote = () => {
    close()
    vote(() => setDialog('success'))
  }
  const ok = { title: '确定', press: close }

  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} right={() => <ShareButtons beforeShare={setShare} />} />
      <ScrollView contentContainerStyle={styles.content}>
        <ScaleImage image={entry.get('coverImage')} width={common.size.width} />
        <Text style={styles.title}>{entry.get('coverTitle')}</Text>
        <Text style={styles.summary}>{entry.get('coverSummary')}</Text>
      </ScrollView>
      <FootBar
        buttons={[
          { title: '查看食谱详情', onPress: () => page.go(entry.get('link')) },
          {
            title: String(entry.get('normalVoteNum') ?? 0),
            label: '投票',
            icon: images.new.like,
            color: '#fff',
            background: colors.orangeB,
            onPress: () => setDialog(entry.get('isVote') ? 'finished' : 'question'),
          },
        ]}
      />
      {dialog === 'question' && (
        <VoteDialog
          close={close}
          lines={['你仅能投票给一个参赛者', `是否投给【${entry.get('clientName')}】`]}
          buttons={[
            { title: '取消', press: close },
            { title: '确定', press: castVote },
          ]}
        />
      )}
      {dialog === 'finished' && <VoteDialog close={close} lines={['你已投票']} buttons={[ok]} />}
      {dialog === 'success' && <VoteDialog close={close} lines={['投票成功!']} buttons={[ok]} />}
    </View>
  )
}

interface VoteDialogProps {
  lines: string[]
  buttons: { title: string; press(): void }[]
  close(): void
}

const VoteDialog = ({ lines, buttons, close }: VoteDialogProps) => (
  <BackHandlerContainer onBack={close}>
    <View style={styles.layer}>
      <View style={styles.box}>
        <SignedImage source={pictures.signRankIcon} tintColor={colors.orangeB} style={styles.picture} />
        {lines.map((line) => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
        <View style={styles.choice}>
          {buttons.map(({ title, press }) => (
            <TouchableOpacity key={title} style={styles.button} onPress={press}>
              <Text style={styles.accent}>{title}</Text>
            </TouchableOpacity>
          ))}
        </View>
      </View>
    </View>
  </BackHandlerContainer>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: 30 },
  title: { marginTop: 20, marginHorizontal: 15, fontSize: 22, fontWeight: 'bold' },
  summary: { marginTop: 10, marginHorizontal: 15, lineHeight: 22, color: '#999' },
  layer: createDimmedOverlayStyle(0.5),
  box: { width: common.size.width * 0.75, paddingTop: 25, borderRadius: 10, backgroundColor: '#fff' },
  picture: { alignSelf: 'center', width: 60, height: 60, marginBottom: 15 },
  line: { marginHorizontal: 15, lineHeight: 26, textAlign: 'center' },
  choice: { flexDirection: 'row', marginTop: 20, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#ddd' },
  button: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  accent: { fontSize: 16, color: colors.orangeB },
})
