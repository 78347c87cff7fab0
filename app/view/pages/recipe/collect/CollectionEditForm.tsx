import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { message } from '@/core/dialog/message'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { TextInput } from '@/core/style/TextInput'

/** What a user writes about a recipe list. */
export interface MenuWords {
  title: string
  introduce: string
}

interface CollectionEditFormProps extends OverlayProps {
  /** Saves what was typed. Fails with the reason that the user reads; the form then stays open. */
  confirm(menu: MenuWords): Promise<unknown>
}

/** Creates a recipe list, over the whole screen. */
export function CollectionEditForm({ confirm, _viewNode }: CollectionEditFormProps) {
  const [title, setTitle] = useState('')
  const [introduce, setIntroduce] = useState('')

  const close = () => page.hideView(_viewNode)
  const save = async () => {
    try {
      await confirm({ title, introduce })
      message('创建成功')
      close()
    } catch (error) {
      message((error as Error).message)
    }
  }

  return (
    <View style={styles.form}>
      <NavBar
        title="新建食单"
        left={{ type: 'back', onPress: close }}
        right={{ title: '保存', titleStyle: styles.save, onPress: save }}
      />
      <TextInput
        autoFocus
        style={[styles.input, styles.name]}
        value={title}
        onChangeText={setTitle}
        placeholder="食单名称"
        placeholderTextColor={common.color.placeholderTextColor}
      />
      <TextInput
        multiline
        style={[styles.input, styles.introduction]}
        value={introduce}
        onChangeText={setIntroduce}
        placeholder="介绍一下这个食单吧"
        placeholderTextColor={common.color.placeholderTextColor}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { flex: 1, backgroundColor: '#fff' },
  save: { fontWeight: 'bold', color: colors.orangeB },
  input: { marginHorizontal: rpx(30), color: colors.black31, outlineWidth: 0 },
  name: {
    height: rpx(110),
    fontSize: rpx(34),
    fontWeight: 'bold',
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
  },
  introduction: { flex: 1, paddingVertical: rpx(30), fontSize: rpx(30), lineHeight: rpx(48), textAlignVertical: 'top' },
})
