import { useEffect, useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { usePrompt } from '@/core/overlay/usePrompt'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { useStable } from '@/core/util/useStable'
import { RoomHeader } from './header/RoomHeader'
import { SideButtons } from './header/SideButtons'
import { VisitGuide } from './header/VisitGuide'
import { TeacherInputBar } from './input/TeacherInputBar'
import type { LiveRoomController } from './LiveRoomController'
import { MaterialLibrary } from './material/MaterialLibrary'
import type { MessageDraft, RoomActions } from './roomActions'
import { LectureStream, type LectureStreamHandle } from './stream/LectureStream'

type LiveRoomProps = PageProps<LiveRoomController>

/** The lecture, and for teachers and their assistants the ways to add to it. */
export function LiveRoom({ lesson, educationCourseId, list, materials, loginClientId, action }: LiveRoomProps) {
  const stream = useRef<LectureStreamHandle>(null)
  const isAdmin = !!lesson.get('courseClient').get('isAdmin')
  const isTeacher = lesson.get('clientId') === loginClientId

  const toBottom = () => {
    action('loadAll')
    stream.current?.toEnd()
  }
  const post = useStable(async (draft: MessageDraft) => {
    const isPosted = await action('write', { ...draft, educationCourseStudentMessageId: 0 })
    if (isPosted) stream.current?.toEnd()
    return isPosted
  })

  const openMaterials = useMaterials({ educationCourseId, materials, action }, (draft) => withLoading(post(draft)))
  const actions = useMemo<RoomActions>(
    () => ({
      write: (command) => action('write', command),
      hear: (id) => void action('hear', id),
      openMaterials,
    }),
    [action, openMaterials],
  )

  const prompt = usePrompt()
  useEffect(() => {
    action('isFirstVisit').then((isFirst) => {
      if (isFirst) prompt(() => <VisitGuide onPress={() => action('endFirstVisit')} />)
    })
  }, [action, prompt])

  return (
    <View style={styles.page}>
      <NavBar
        title={lesson.get('title')}
        left={{ type: 'back' }}
        right={{
          source: images.navigation.config,
          title: '设置',
          onPress: () => page.go(`/live/room/${educationCourseId}/edit`),
        }}
      />
      <LectureStream
        ref={stream}
        list={list}
        loginClientId={loginClientId}
        actions={actions}
        onBottom={() => action('loadMore')}
        renderHeader={() => (
          <RoomHeader
            lesson={lesson}
            educationCourseId={educationCourseId}
            inviteAssistant={isTeacher ? () => withLoading(action('inviteAssistant')) : undefined}
          />
        )}
      />
      <SideButtons toTop={() => stream.current?.toTop()} toBottom={toBottom} />
      {isAdmin && (
        <TeacherInputBar
          draft={`live room ${educationCourseId}`}
          send={post}
          onClear={() => action('endDoubt')}
          openMaterials={() => openMaterials()}
        />
      )}
    </View>
  )
}

type Materials = Pick<LiveRoomProps, 'educationCourseId' | 'materials' | 'action'>

/** Opens the materials, which lie above the page and change with it. */
function useMaterials({ educationCourseId, materials, action }: Materials, post: (draft: MessageDraft) => void) {
  const node = useRef<number>(undefined)
  const choose = useRef(post)
  const library = (
    <MaterialLibrary
      educationCourseId={educationCourseId}
      materials={materials}
      add={(type, link) => action('addMaterial', type, link)}
      remove={(id) => action('deleteMaterial', id)}
      select={(draft) => choose.current(draft)}
    />
  )
  useEffect(() => {
    if (node.current !== undefined) page.updateView(node.current, library)
  })
  return useStable((onChoose: (draft: MessageDraft) => void = post) => {
    choose.current = onChoose
    action('fetchMaterials')
    node.current = page.showView(library)
  })
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: common.color.backgroundColor } })
