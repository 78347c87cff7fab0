import { LinearGradient } from 'expo-linear-gradient'
import type { List } from 'immutable'
import { useEffect, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HtmlNoticeDialog } from '@/components/content/HtmlNoticeDialog'
import { RoundImage } from '@/components/ui/RoundImage'
import { SignedImage } from '@/core/image/SignedImage'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { page } from '@/core/page/page'
import { SharePanel } from '@/core/panel/SharePanel'
import { withQuery } from '@/core/router/url'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { ActivityPageProps } from '../activityTypes'
import { getOwnEntriesPlaceholder } from '../getOwnEntriesPlaceholder'
import { AvatarGrid } from './AvatarGrid'
import { boardLooks } from './boardLooks'
import { WISH_STAR_HEIGHT, WISH_STAR_WIDTH, WishStar } from './WishStar'

interface WishBoardProps extends ActivityPageProps {
  randComponentData: List<ImmutableActivityEntry>
  fetchRandComponent(): unknown
  checkCanJoin(): Promise<boolean | undefined>
}

const REFRESH_INTERVAL_MS = 15_000

/**
 * Page of an activity in which users write wishes or greetings. It shows a random sample of them as stars in the sky,
 * and replaces the sample regularly.
 */
export function WishBoard(props: WishBoardProps) {
  const { activityData, componentData, clientComponentData, randComponentData } = props
  const kind = activityData.get('activityAwardType')
  const isWomen = kind === Kind.WOMEN_DAY
  const look = boardLooks[isWomen ? 'women' : 'wish']
  const viewer = activityData.get('viewer')
  const own = viewer.get('clientId') ? clientComponentData.get('data').first() : undefined
  const placeholder = viewer.get('clientId') ? getOwnEntriesPlaceholder(clientComponentData) : undefined
  const activityId = activityData.get('contentId')
  const open = (entry: ImmutableActivityEntry) => page.go(`${look.cardPath}/${entry.get('contentActivityComponentId')}`)

  const loadSample = useStableCallback(props.fetchRandComponent)
  const isInFront = useIsScreenFocused()
  useEffect(() => {
    if (!isInFront) return
    loadSample()
    const timer = setInterval(loadSample, REFRESH_INTERVAL_MS)
    return () => clearInterval(timer)
  }, [isInFront, loadSample])

  // Largest `top` at which a star still fits above the avatars. On small screens, stars that don't fit are moved up and
  // to the left.
  const [maxStarTop, setMaxStarTop] = useState(Number.POSITIVE_INFINITY)

  const [openEditor] = useOneAtATime(async () => {
    if (placeholder) return placeholder.onPress?.()
    if (await props.checkCanJoin())
      page.go(withQuery(`${look.editorPath}/${activityId}`, { title: activityData.get('coverTitle') }))
  })
  const share = () => {
    props.setShare()
    page.showView(<SharePanel />)
  }
  const showRules = () =>
    page.showView(<HtmlNoticeDialog title="活动规则" html={activityData.get('activityIntroduce')} />)

  const footerButtons = [
    { title: '排行榜', icon: pictures.signRankIcon, press: props.goToRank },
    { title: '活动规则', icon: images.new.question, press: showRules },
  ]

  return (
    <LinearGradient colors={look.sky} style={styles.page}>
      <View
        style={styles.sky}
        onLayout={({ nativeEvent }) => setMaxStarTop(nativeEvent.layout.height - WISH_STAR_HEIGHT)}
      >
        {randComponentData.take(look.starPositions.length).map((entry, index) => {
          const { top, left } = look.starPositions[index]
          const position = { top: Math.min(top, maxStarTop), left: Math.min(left, common.size.width - WISH_STAR_WIDTH) }
          return <WishStar key={entry.get('key')} data={entry} position={position} look={look} onPress={open} />
        })}
        <View style={styles.viewer} pointerEvents="box-none">
          <TouchableOpacity accessibilityLabel="我的心愿" disabled={!own} onPress={() => own && open(own)}>
            <RoundImage image={viewer.get('image') || pictures.tabbarMe} width={54} style={styles.avatar} />
          </TouchableOpacity>
          {own ? (
            <TouchableOpacity style={styles.wish} onPress={() => open(own)}>
              <Text numberOfLines={2} style={[styles.words, isWomen && styles.centred]}>
                {own.get('coverSummary')}
              </Text>
            </TouchableOpacity>
          ) : (
            <TouchableOpacity style={[styles.write, { backgroundColor: look.color }]} onPress={openEditor}>
              {!placeholder && <SignedImage source={images.navigation.edit} tintColor="#fff" style={styles.icon} />}
              <Text style={styles.white}>{placeholder?.title ?? '填写心愿'}</Text>
            </TouchableOpacity>
          )}
        </View>
      </View>
      <AvatarGrid
        componentData={componentData}
        onPress={open}
        onMore={() => page.go(withQuery(`/allActivityWishs/${activityId}`, { isWomen: isWomen || undefined }))}
      />
      <View style={styles.foot}>
        {footerButtons.map(({ title, icon, press }) => (
          <TouchableOpacity key={title} style={[styles.button, { backgroundColor: look.color }]} onPress={press}>
            <SignedImage source={icon} tintColor="#fff" style={styles.icon} />
            <Text style={styles.white}>{title}</Text>
          </TouchableOpacity>
        ))}
      </View>
      <TouchableOpacity accessibilityLabel="返回" style={[styles.corner, styles.left]} onPress={() => page.back()}>
        <SignedImage source={images.navigation.back} tintColor="#fff" style={styles.icon} />
      </TouchableOpacity>
      <TouchableOpacity accessibilityLabel="分享" style={[styles.corner, styles.right]} onPress={share}>
        <SignedImage source={images.navigation.share} tintColor="#fff" style={styles.icon} />
      </TouchableOpacity>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: common.topBarHeight + 44 },
  corner: {
    position: 'absolute',
    top: common.topBarHeight,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { left: 0 },
  right: { right: 6 },
  sky: { flex: 1 },
  viewer: { alignItems: 'center', marginTop: 30 },
  avatar: { borderWidth: 2, borderColor: '#fff', backgroundColor: '#fff' },
  /** The margin and padding are small, so that two lines of text fit above the highest star. */
  wish: {
    marginTop: 6,
    marginHorizontal: 36.5,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: 'rgba(255,255,255,0.85)',
  },
  words: { fontSize: 12, lineHeight: 16 },
  centred: { textAlign: 'center' },
  write: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    width: 150,
    height: 40,
    marginTop: 10,
    borderRadius: 20,
  },
  white: { color: '#fff' },
  icon: { width: 20, height: 20 },
  foot: { flexDirection: 'row', justifyContent: 'space-between', height: 75, paddingTop: 20, paddingHorizontal: 13 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    width: common.size.width * 0.4 - 13,
    height: 40,
    borderRadius: 20,
  },
})
