import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { useSheetDraft } from '@/core/sending/useSheetDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { message } from '@/core/util/message'
import { useOneAtATime } from '@/core/util/oneAtATime'

export interface RecipeListTexts {
  title: string
  introduce: string
}

interface CollectionEditFormProps extends OverlayProps {
  /** The current texts of the list to edit. Without them, the form creates a new list. */
  data?: RecipeListTexts
  /** Saves the list. Resolves to false if that failed: an error message was shown, and the form stays open. */
  confirm(menu: RecipeListTexts): Promise<boolean>
  /** Deletes the list. Resolves to false if that failed: an error message was shown, and the form stays open. */
  delete?(): Promise<boolean>
}

const EMPTY_LIST: RecipeListTexts = { title: '', introduce: '' }

/** A full-screen form to create a recipe list, or to edit or delete an existing one. */
export function CollectionEditForm({ data, confirm, delete: deleteMenu, _viewNode }: CollectionEditFormProps) {
  const initialTexts = data ?? EMPTY_LIST
  const close = () => page.hideView(_viewNode)
  const [menu, setMenu, draft] = useSheetDraft(data ? undefined : 'new recipe list', initialTexts, {
    close,
    isChanged: data && (({ title, introduce }) => title !== data.title || introduce !== data.introduce),
  })

  const [submit, isSubmitting] = useOneAtATime(async (task: () => Promise<boolean>, success: string) => {
    if (!(await task())) return
    message(success)
    close()
  })
  const save = () => submit(() => draft.send(confirm), data ? '修改成功' : '创建成功')
  const confirmAndDelete = (task: () => Promise<boolean>) =>
    dialog.confirm('确认删除该食单，不可回退操作？！', () => {
      // Otherwise, the page of the deleted list would ask before it closes with unsaved changes.
      setMenu(initialTexts)
      submit(task, '删除成功')
    })

  return (
    <View style={styles.form}>
      <NavBar
        title={data ? '编辑食单' : '新建食单'}
        left={{ type: 'back', onPress: draft.leave }}
        right={{
          title: data ? '完成' : '保存',
          titleStyle: styles.save,
          style: isSubmitting && styles.busy,
          onPress: save,
        }}
      />
      <TextInput
        autoFocus
        readOnly={isSubmitting}
        style={[styles.input, styles.name]}
        value={menu.title}
        onChangeText={(title) => setMenu({ ...menu, title })}
        placeholder="食单名称"
        placeholderTextColor={common.color.placeholderTextColor}
      />
      <TextInput
        multiline
        readOnly={isSubmitting}
        style={[styles.input, styles.introduction]}
        value={menu.introduce}
        onChangeText={(introduce) => setMenu({ ...menu, introduce })}
        placeholder="介绍一下这个食单吧"
        placeholderTextColor={common.color.placeholderTextColor}
      />
      {deleteMenu && (
        <TouchableOpacity
          accessibilityRole="button"
          disabled={isSubmitting}
          style={[styles.delete, isSubmitting && styles.busy]}
          onPress={() => confirmAndDelete(deleteMenu)}
        >
          <Text style={styles.deleteTitle}>删除食单</Text>
        </TouchableOpacity>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  form: { flex: 1, paddingBottom: common.bottomSpace, backgroundColor: '#fff' },
  save: { fontWeight: 'bold', color: colors.orangeB },
  busy: { opacity: 0.4 },
  input: { marginHorizontal: rpx(30), color: colors.black31, outlineWidth: 0 },
  name: {
    height: rpx(110),
    fontSize: rpx(34),
    fontWeight: 'bold',
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
  },
  introduction: { flex: 1, paddingVertical: rpx(30), fontSize: rpx(30), lineHeight: rpx(48) },
  delete: {
    height: rpx(100),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: colors.grayB,
  },
  deleteTitle: { fontSize: rpx(30), color: colors.accent },
})
