import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type CourseVideoHandle, CourseVideoView } from '@/components/content/video/CourseVideoView'
import { TextButton } from '@/components/ui/TextButton'
import { settings } from '@/core/settings'
import { Text } from '@/core/style/Text'
import { Example } from './Example'

const VIDEO_FILE_NAMES = { 超清: 'super', 高清: 'high', 标清: 'standard' }
const videoQualities = Object.keys(VIDEO_FILE_NAMES) as (keyof typeof VIDEO_FILE_NAMES)[]
const courseSections = [{ title: '戚风', items: ['打发蛋白', '翻拌', '烘烤'] }]
const posterUrl = `${settings.imageUrl}/scene.chiffon-vanilla.egg.7?750X422`

/** The video player for courses, with buttons that call its methods, and a log of the events that it reports. */
export function VideoSection() {
  const player = useRef<CourseVideoHandle>(null)
  const position = useRef(0)
  const [{ definition, initialTime }, choose] = useState({ definition: 0, initialTime: 0 })
  const [server, setServer] = useState(1)
  const [step, setStep] = useState(0)
  const [isStuck, setStuck] = useState(false)
  const [events, setEvents] = useState<string[]>([])
  const logEvent = (name: string) => (event?: object) =>
    setEvents((told) => [`${name} ${event ? Object.values(event) : ''}`, ...told].slice(0, 6))
  const openStep = (next: number) => {
    choose({ definition, initialTime: 0 })
    setStep(next)
  }
  const change = (next: number) => choose({ definition: next, initialTime: position.current })

  return (
    <Example label="CourseVideoView">
      <CourseVideoView
        ref={player}
        source={{
          uri: `${settings.host}/video${server}/${VIDEO_FILE_NAMES[videoQualities[definition]]}.webm?step=${step}`,
          placeholder: posterUrl,
          initialTime,
        }}
        autoPlay
        definitions={videoQualities}
        definition={definition}
        showDefinitionType={isStuck ? 2 : 0}
        showNextButton={step < 2}
        step={{ current: { section: 0, item: step }, sections: courseSections }}
        stepIntroduce="<p>蛋白打到弯钩，分三次翻拌。</p>"
        onStateChange={logEvent('state')}
        onTimeChange={({ currentTime }) => {
          position.current = currentTime
        }}
        onControlShowStateChange={logEvent('controls')}
        onChangeFullscreenState={logEvent('screen')}
        onClickDefinition={({ definition }) => change(definition)}
        onChangeDefinition={() => {
          setStuck(false)
          setServer(3 - server)
          change(definition)
        }}
        onNext={() => openStep(step + 1)}
        onClickStep={({ item }) => openStep(item)}
        onShare={logEvent('share')}
      />
      <View style={styles.row}>
        <TextButton title="onPause" onPress={() => player.current?.onPause()} />
        <TextButton title="onResume" onPress={() => player.current?.onResume()} />
        <TextButton title="seekTo" onPress={() => player.current?.seekTo(0)} />
        <TextButton title="prompt" highlight={isStuck} onPress={() => setStuck(!isStuck)} />
      </View>
      <Text style={styles.events}>{events.join('\n')}</Text>
    </Example>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 10 },
  events: { paddingHorizontal: 15, fontSize: 12, lineHeight: 18 },
})
