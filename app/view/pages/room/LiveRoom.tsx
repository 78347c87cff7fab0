import { useEffect, useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { useQueuePrompt } from '@/core/overlay/useQueuePrompt'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import { useStableCallback } from '@/core/util/useStableCallback'
import { FirstVisitGuide } from './header/FirstVisitGuide'
import { RoomHeader } from './header/RoomHeader'
import { SideButtons } from './header/SideButtons'
import { TeacherInputBar, type TeacherInputBarHandle } from './input/TeacherInputBar'
import type { LiveRoomController } from './LiveRoomController'
import { MaterialLibrary } from './material/MaterialLibrary'
import { PendingPosts } from './posting/PendingPosts'
import { UnsentPostsNotice } from './posting/UnsentPostsNotice'
import type { MessageDraft, NewPost, RoomActions } from './roomActions'
import { LectureStream, type LectureStreamHandle } from './stream/LectureStream'

type LiveRoomProps = PageProps<LiveRoomController>

export function LiveRoom(props: LiveRoomProps) {
  const { lesson, educationCourseId, list, last, posts, isDisconnected, user, action } = props
  const stream = useRef<LectureStreamHandle>(null)
  const bar = useRef<TeacherInputBarHandle>(null)
  const isAdmin = Boolean(lesson.getIn(['courseClient', 'isAdmin']))
  const isTeacher = lesson.get('clientId') === user.get('clientId')

  const scrollToBottom = () => {
    action('loadAll')
    stream.current?.scrollToEnd()
  }
  const post = useStableCallback((draft: NewPost) => {
    action('post', draft)
    stream.current?.scrollToEnd()
  })

  const openMaterials = useOpenMaterialLibrary(props, post)
  const actions = useMemo<RoomActions>(
    () => ({
      sendCommand: (command) => action('write', command),
      markAsHeard: (id) => void action('hear', id),
      openMaterials,
    }),
    [action, openMaterials],
  )

  const prompt = useQueuePrompt()
  useEffect(() => {
    action('isFirstVisit').then((isFirst) => {
      if (isFirst) prompt(() => <FirstVisitGuide onPress={() => action('endFirstVisit')} />)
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
          newestMessages={last}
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
                edit={(text) => bar.current?.insertText(text)}
              />
            )
          }
        />
        {isDisconnected && <Text style={styles.disconnectedNotice}>连接已断开，正在重新连接</Text>}
        <SideButtons toTop={() => stream.current?.scrollToTop()} toBottom={scrollToBottom} />
      </View>
      {posts.length > 0 && <UnsentPostsNotice posts={posts} retry={() => action('retryPost')} />}
      {isAdmin && (
        <TeacherInputBar
          ref={bar}
          draftName={`live room ${educationCourseId}`}
          post={post}
          openMaterials={() => openMaterials()}
        />
      )}
    </View>
  )
}

type MaterialLibraryOptions = Pick<LiveRoomProps, 'educationCourseId' | 'materials' | 'action'>

/**
 * Returns a function that opens the material library. The library is an overlay, which doesn't re-render with this
 * screen by itself, so the hook updates it after each render.
 */
function useOpenMaterialLibrary(
  { educationCourseId, materials, action }: MaterialLibraryOptions,
  post: (draft: MessageDraft) => void,
) {
  const overlayId = useRef<number>(undefined)
  const onChooseRef = useRef(post)
  const library = (
    <MaterialLibrary
      educationCourseId={educationCourseId}
      materials={materials}
      add={(type, link) => action('addMaterial', type, link)}
      remove={(id) => action('deleteMaterial', id)}
      select={(draft) => onChooseRef.current(draft)}
    />
  )
  useEffect(() => {
    if (overlayId.current !== undefined) page.updateView(overlayId.current, library)
  })
  return useStableCallback((onChoose: (draft: MessageDraft) => void = post) => {
    onChooseRef.current = onChoose
    action('fetchMaterials')
    overlayId.current = page.showView(library)
  })
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  lecture: { flex: 1 },
  /** The notice about a lost connection covers the messages instead of moving them down. */
  disconnectedNotice: {
    position: 'absolute',
    width: '100%',
    paddingVertical: 8,
    fontSize: 13,
    color: '#fff',
    textAlign: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
})
