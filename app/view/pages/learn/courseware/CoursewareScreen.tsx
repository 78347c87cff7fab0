import { useRef, useState } from 'react'
import { type FlatList, Pressable, StyleSheet, View } from 'react-native'
import { LongList } from '@/components/ui/LongList'
import { NavBar } from '@/components/ui/NavBar'
import { analyseModule } from '@/core/errors/analyseModule'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { dialog } from '@/core/panel/dialog'
import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { ArrowShapedTabs } from '../ArrowShapedTabs'
import { ImageTextItem } from '../ImageTextItem'
import type { CourseImageText, Courseware, LearnData } from '../learnTypes'
import { RecipeMaterials } from '../materials/RecipeMaterials'
import type { CoursewareController } from './CoursewareController'
import { CoursewareSummaryItem } from './CoursewareSummaryItem'

/** Shows the courseware: recipes with notes, for reading without the videos. There's a tab for each recipe. */
export function CoursewareScreen({ data, contentId }: PageProps<CoursewareController> & { data: LearnData }) {
  const { recipeCourseware, materialImage } = data
  const entries = recipeCourseware ?? []
  const [current, setCurrent] = useState(0)
  const list = useRef<FlatList<CourseImageText>>(null)
  const entry: Partial<Courseware> = entries[current] ?? {}
  const [rows, Row] = entry.recipeImageText?.length
    ? [entry.recipeImageText, ImageTextItem]
    : [entry.summary, CoursewareSummaryItem]

  const change = (index: number) => {
    if (index === current) return
    setCurrent(index)
    list.current?.scrollToOffset({ offset: 0 })
    analyseModule.trackEventWithMap('pl_courseware_tag', { contentId, title: entries[index].title })
  }

  const openPictures = () => {
    const images = (materialImage ?? []).map(({ link }) => ({ url: link }))
    dialog.previewImage(images, 0, true)
    analyseModule.trackEventWithMap('pl_courseware_material', { contentId })
  }
  const renderPictureButton = () => (
    <Pressable style={styles.button} onPress={openPictures}>
      <SignedImage source={pictures.downloadIcon} style={styles.icon} />
      <Text style={styles.buttonTitle}>图片素材</Text>
    </Pressable>
  )

  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} right={materialImage?.length ? renderPictureButton : undefined} />
      <View style={styles.tabs}>
        <ArrowShapedTabs
          data={entries.map((entry) => ({ key: entry.educationCourseSummaryExtendClassifyId, title: entry.title }))}
          current={current}
          onChange={change}
        />
      </View>
      <LongList
        listRef={list}
        data={{ data: rows ?? [] }}
        keyExtractor={({ educationCourseSummaryExtendId }) => String(educationCourseSummaryExtendId)}
        renderHeader={() => <RecipeMaterials key={current} type={entry.formulaType ?? 0} data={entry.recipe} />}
        renderItem={({ item }) => <Row data={item} />}
        renderFooter={() =>
          current === 0 && <ScaleImage image={settings.coursewareImage} width={rpx(678)} style={styles.end} />
        }
        emptyHidden={entries.length > 0}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 44, paddingHorizontal: 15 },
  icon: { width: 20, height: 20, tintColor: colors.accent },
  buttonTitle: { fontSize: 15, color: colors.accent },
  tabs: { paddingVertical: rpx(16), borderBottomWidth: 1 / common.pixelRatio, borderBottomColor: colors.grayB },
  end: { marginVertical: rpx(36), marginLeft: rpx(36) },
})
