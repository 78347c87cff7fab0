import { useEffect, useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { usePrompt } from '@/core/overlay/usePrompt'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import { isMarked } from '@/core/util/isMarked'
import { useStable } from '@/core/util/useStable'
import { RoomHeader } from './header/RoomHeader'
import { SideButtons } from './header/SideButtons'
import { VisitGuide } from './header/VisitGuide'
import { TeacherInputBar, type TeacherInputBarHandle } from './input/TeacherInputBar'
import type { LiveRoomController } from './LiveRoomController'
import { MaterialLibrary } from './material/MaterialLibrary'
import { PendingPosts } from './posting/PendingPosts'
import { UnsentLine } from './posting/UnsentLine'
import type { MessageDraft, NewPost, RoomActions } from './roomActions'
import { LectureStream, type LectureStreamHandle } from './stream/LectureStream'

type LiveRoomProps = PageProps<LiveRoomController>

/** The lecture, and for teachers and their assistants the ways to add to it. */
export function LiveRoom(props: LiveRoomProps) {
  const { lesson, educationCourseId, list, last, posts, isCutOff, user, action } = props
  const stream = useRef<LectureStreamHandle>(null)
  const bar = useRef<TeacherInputBarHandle>(null)
  const isAdmin = isMarked(lesson.get('courseClient').get('isAdmin'))
  const isTeacher = lesson.get('clientId') === user.get('clientId')

  const toBottom = () => {
    action('loadAll')
    stream.current?.toEnd()
  }
  const post = useStable((draft: NewPost) => {
    action('post', draft)
    stream.current?.toEnd()
  })

  const openMaterials = useMaterials(props, post)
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
      <View style={styles.lecture}>
        <LectureStream
          ref={stream}
          list={list}
          last={last}
          loginClientId={user.get('clientId')}
          actions={actions}
          onBottom={() => action('loadMore')}
          header={
            <RoomHeader
              lesson={lesson}
              educationCourseId={educationCourseId}
              inviteAssistant={isTeacher ? () => withLoading(action('inviteAssistant')) : undefined}
            />
          }
          pending={
            posts.length > 0 && (
              <PendingPosts
                posts={posts}
                user={user}
                retry={(post) => action('retryPost', post)}
                drop={(post) => action('dropPost', post)}
                edit={(text) => bar.current?.write(text)}
              />
            )
          }
        />
        {isCutOff && <Text style={styles.cutOff}>连接已断开，正在重新连接</Text>}
        <SideButtons toTop={() => stream.current?.toTop()} toBottom={toBottom} />
      </View>
      {posts.length > 0 && <UnsentLine posts={posts} retry={() => action('retryPost')} />}
      {isAdmin && (
        <TeacherInputBar
          ref={bar}
          draft={`live room ${educationCourseId}`}
          post={post}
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  lecture: { flex: 1 },
  /** Above the messages, which keep their places. */
  cutOff: {
    position: 'absolute',
    width: '100%',
    paddingVertical: 8,
    fontSize: 13,
    color: '#fff',
    textAlign: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
})
