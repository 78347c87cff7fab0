import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { getListProps, type ListCellProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import type { PageState } from '@/core/list/PageHelper'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import type { Immutable } from '@/core/util/immutable'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { CourseMaterial } from '../liveRoomModel'
import { LiveVideoPlayer } from '../media/LiveVideoPlayer'
import { textTypes } from '../messageList'
import type { MessageDraft } from '../roomActions'
import { AddMaterialMenu } from './AddMaterialMenu'

export interface MaterialLibraryProps extends OverlayProps {
  educationCourseId: string
  materials: PageState<CourseMaterial & { key: number }>
  /** Called with the chosen material, converted to a message. */
  select(draft: MessageDraft): void
  /** Resolves to true if the server has saved the material. */
  add(type: number, link: string): Promise<boolean>
  remove(id: number): void
}

type Material = Immutable<CourseMaterial & { key: number }>

const VIDEO_TYPE = 1
const PICTURE_TYPE = 2

const toMessageDraft = (material: Material): MessageDraft => {
  const messageTypes: Record<number, number> = { [PICTURE_TYPE]: textTypes.picture, [VIDEO_TYPE]: textTypes.video }
  return { textType: messageTypes[material.get('type')] ?? textTypes.webPage, text: material.get('link') }
}

/** The pictures and videos that the teachers have prepared for a lesson. */
export function MaterialLibrary(props: MaterialLibraryProps) {
  const { educationCourseId, materials, select, add, remove, _viewNode } = props
  const [isEditing, setEditing] = useState(false)
  const close = () => page.hideView(_viewNode)
  const choose = useStableCallback((material: Material) => {
    close()
    select(toMessageDraft(material))
  })
  const removeMaterial = useStableCallback(remove)

  return (
    <View style={styles.page}>
      <NavBar
        title="素材库"
        left={{ type: 'back', onPress: close }}
        right={{ title: isEditing ? '完成' : '编辑', onPress: () => setEditing(!isEditing) }}
      />
      <ListView
        {...getListProps(materials)}
        numColumns={2}
        cell={MaterialCell}
        cellProps={{ isEditing, remove: removeMaterial }}
        action={choose}
        contentContainerStyle={{ paddingLeft: 12 }}
      />
      <FilledButton
        title="添加课件"
        style={styles.add}
        onPress={() => void page.showView(<AddMaterialMenu educationCourseId={educationCourseId} addMaterial={add} />)}
      />
    </View>
  )
}

interface MaterialCellProps extends ListCellProps<Material, (material: Material) => void> {
  isEditing: boolean
  remove(id: number): void
}

const CELL_WIDTH = (common.size.width - 36) / 2
const CELL_HEIGHT = 100

const MaterialCell = ({ data, action, isEditing, remove }: MaterialCellProps) => (
  <Pressable accessibilityLabel="素材" style={styles.cell} onPress={() => action(data)}>
    <View pointerEvents="none" style={styles.preview}>
      <MaterialPreview data={data} />
    </View>
    {isEditing && (
      <Pressable
        accessibilityLabel="删除素材"
        style={styles.delete}
        onPress={() => remove(data.get('educationCourseMaterialId'))}
      >
        <View style={styles.badge}>
          <SignedImage source={pictures.closeIcon} tintColor="#fff" style={styles.cross} />
        </View>
      </Pressable>
    )}
  </Pressable>
)

function MaterialPreview({ data }: { data: Material }) {
  const type = data.get('type')
  const size = { width: CELL_WIDTH, scale: CELL_HEIGHT / CELL_WIDTH }
  if (type === PICTURE_TYPE) return <ScaleImage image={data.get('link')} {...size} />
  if (type !== VIDEO_TYPE) return <LiveVideoPlayer isIframe uri={data.get('link')} {...size} />
  return (
    <>
      <ScaleImage image={data.get('thumbnail')} {...size} />
      <View style={styles.dim}>
        <SignedImage source={images.video.play} tintColor="#fff" style={styles.play} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
  add: { marginBottom: 10 + common.bottomSpace },
  cell: {
    width: CELL_WIDTH,
    height: CELL_HEIGHT,
    marginTop: 12,
    marginRight: 12,
    borderRadius: 6,
    backgroundColor: '#eee',
  },
  preview: { borderRadius: 6, overflow: 'hidden' },
  dim: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  play: { width: 50, height: 50 },
  delete: { position: 'absolute', top: -8, right: -8, padding: 4 },
  /** Dark, so that the icon is visible on bright pictures. */
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  cross: { width: 14, height: 14 },
})
