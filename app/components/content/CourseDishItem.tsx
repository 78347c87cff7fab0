import { Pressable, StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { AuthorLine } from './AuthorLine'
import { CountButton } from './CountButton'
import { FollowButton } from './FollowButton'
import { getCourseLink } from './getCourseLink'
import { type Homework, isHomeworkLiked } from './homework'
import { ImageGrid } from './ImageGrid'

interface CourseDishItemProps {
  data: Homework
  like?(key: RowKey): void
  /** True on the homework's own page: shows larger pictures, and the teacher's name below the teacher's comment. */
  isDetail?: boolean
  /** Called to follow or unfollow the student. Without this callback the follow button is hidden. */
  onFollow?(): void
}

/** A student's homework, with its pictures and the teacher's comment. */
export function CourseDishItem({ data, like, isDetail, onFollow }: CourseDishItemProps) {
  const text = data.get('introduce') || data.get('dishTitle')
  const courseTitle = data.get('courseTitle')
  return (
    <Pressable style={styles.card} onPress={isDetail ? undefined : () => page.go(data.get('link'))}>
      <AuthorLine data={data}>
        {onFollow && (
          <FollowButton
            clientId={data.get('clientId')}
            isFollow={data.get('isFollow')}
            onPress={onFollow}
            style={styles.follow}
          />
        )}
      </AuthorLine>
      {text ? <Text style={styles.text}>{text}</Text> : null}
      <ImageGrid
        itemsData={data.get('image')}
        cellWidth={CONTENT_WIDTH}
        singleImageScale="auto"
        singleImageProps={isDetail ? undefined : { maxSize: { width: rpx(482), height: rpx(482) } }}
        fullWidthOfTwo={isDetail}
        style={styles.pictures}
      />
      {courseTitle ? (
        <Pressable
          style={styles.course}
          onPress={() => page.go(getCourseLink({ educationCourseId: data.get('educationCourseId') ?? '' }))}
        >
          <Text numberOfLines={1} style={styles.courseTitle}>
            {courseTitle}
          </Text>
        </Pressable>
      ) : null}
      <TeacherCommentBox data={data} isSigned={isDetail} />
      <View style={isDetail ? styles.likeAlone : styles.like}>
        <CountButton
          label="点赞"
          icon={isHomeworkLiked(data) ? images.new.likeActive : images.new.like}
          iconSize={rpx(48)}
          text={data.get('likeNum') || '点赞'}
          isActive={isHomeworkLiked(data)}
          onPress={() => like?.(data.get('key'))}
        />
      </View>
    </Pressable>
  )
}

function TeacherCommentBox({ data, isSigned }: { data: Homework; isSigned?: boolean }) {
  const comment = data.get('teacherComment')
  if (!comment?.get('text')) return null
  return (
    <View style={styles.comment}>
      <Text style={styles.commentTitle}>导师点评：</Text>
      <Text style={styles.commentText}>{comment.get('text')}</Text>
      {isSigned && (
        <View style={styles.signature}>
          <RoundImage image={comment.get('clientImage')} width={rpx(54)} />
          <Text style={styles.name}>{data.get('teacherName')}</Text>
        </View>
      )}
    </View>
  )
}

const CONTENT_WIDTH = rpx(678)

const styles = StyleSheet.create({
  card: { paddingTop: rpx(30), paddingHorizontal: rpx(36), paddingBottom: rpx(36), backgroundColor: '#fff' },
  name: { fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  follow: { width: rpx(108), height: rpx(54) },
  text: { marginTop: rpx(20), fontSize: rpx(30), lineHeight: rpx(46), color: colors.black31 },
  pictures: { marginTop: rpx(14) },
  course: {
    alignSelf: 'flex-start',
    maxWidth: CONTENT_WIDTH,
    marginTop: rpx(24),
    paddingHorizontal: rpx(20),
    borderRadius: rpx(24),
    backgroundColor: common.color.backgroundColor,
  },
  courseTitle: { fontSize: rpx(24), lineHeight: rpx(48), color: colors.blackA },
  comment: {
    width: CONTENT_WIDTH,
    marginTop: rpx(24),
    padding: rpx(24),
    borderRadius: rpx(12),
    backgroundColor: '#FFF9EA',
  },
  commentTitle: { fontSize: rpx(28), lineHeight: rpx(44), fontWeight: 'bold', color: colors.black31 },
  commentText: { fontSize: rpx(28), lineHeight: rpx(44), color: colors.black31 },
  signature: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: rpx(12),
    marginTop: rpx(12),
  },
  like: { alignItems: 'flex-end', marginTop: rpx(24) },
  likeAlone: { alignItems: 'center', marginVertical: rpx(80) },
})
