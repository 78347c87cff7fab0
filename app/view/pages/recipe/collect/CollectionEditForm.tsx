import { useId, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { useLeaveForm } from '@/core/dialog/confirmLeaving'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { useDraft } from '@/core/sending/useDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { message } from '@/core/util/message'
import { useOneAtATime } from '@/core/util/oneAtATime'

/** What a user writes about a recipe list. */
export interface MenuWords {
  title: string
  introduce: string
}

interface CollectionEditFormProps extends OverlayProps {
  /** What the list has now. Without it the form creates one. */
  data?: MenuWords
  /** Saves what was typed. Gives whether that is done: else the user has read why, and the form stays open. */
  confirm(menu: MenuWords): Promise<boolean>
  /** Deletes the list. It gives the same. */
  delete?(): Promise<boolean>
}

/** Creates a recipe list, or changes or deletes one, over the whole screen. */
export function CollectionEditForm({ data, confirm, delete: deleteMenu, _viewNode }: CollectionEditFormProps) {
  const ownDraft = useId()
  const [former] = useState<MenuWords>(data ?? { title: '', introduce: '' })
  // A new list is there again when the form opens for the next time.
  const [menu, setMenu, draft] = useDraft(data ? ownDraft : 'new recipe list', former, !data)
  const close = () => page.hideView(_viewNode)
  const giveUp = () => {
    if (data) draft.giveUp()
    close()
  }
  const [isDeleting, setDeleting] = useState(false)
  const isChanged =
    data !== undefined && !isDeleting && (menu.title !== data.title || menu.introduce !== data.introduce)
  const leave = useLeaveForm(isChanged, giveUp)

  const [submit, isSubmitting] = useOneAtATime(async (task: (menu: MenuWords) => Promise<boolean>, success: string) => {
    if (!(await draft.send(task))) return
    message(success)
    close()
  })
  const save = () => submit(confirm, data ? '修改成功' : '创建成功')
  const askAndDelete = (task: () => Promise<boolean>) =>
    dialog.confirm('确认删除该食单，不可回退操作？！', async () => {
      setDeleting(true)
      await submit(task, '删除成功')
      setDeleting(false)
    })

  return (
    <View style={styles.form}>
      <NavBar
        title={data ? '编辑食单' : '新建食单'}
        left={{ type: 'back', onPress: leave }}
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
          onPress={() => askAndDelete(deleteMenu)}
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
