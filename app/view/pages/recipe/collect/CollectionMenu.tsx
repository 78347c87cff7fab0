import { useEffect, useState } from 'react'
import { Animated, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useStore } from 'zustand'
import { CheckBox } from '@/components/ui/CheckBox'
import { FilledButton } from '@/components/ui/FilledButton'
import { LongList } from '@/components/ui/LongList'
import { message } from '@/core/dialog/message'
import { openTopTip } from '@/core/dialog/tips'
import { usePanelSlide } from '@/core/dialog/useSlide'
import { errorHandle } from '@/core/errors/errorHandle'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { oneAtATime } from '@/core/util/oneAtATime'
import { useStable } from '@/core/util/useStable'
import type { RecipeMenu } from '../recipeTypes'
import { CollectionEditForm, type MenuWords } from './CollectionEditForm'
import { useCollectionMenuModel } from './CollectionMenuModel'

interface CollectionMenuProps {
  /** The recipe to be collected. */
  contentId: string
  /** Creates a list and gives its id. Throws when the service refuses. */
  addMenu(menu: MenuWords): Promise<number>
  /** Called when the recipe has been put into lists or taken out of them. */
  onSuccss(): void
  /** Called when the sheet has left the screen. */
  onClose(): void
}

/** A list whose box the user has changed, as it was before. */
type Change = Pick<RecipeMenu, 'contentId' | 'hasAdded'>

const HEIGHT = rpx(705)
const SLIDE = { from: HEIGHT, duration: 250 }

/** The sheet in which a user chooses the recipe lists that a recipe is in. */
export function CollectionMenu({ contentId, addMenu, onSuccss, onClose }: CollectionMenuProps) {
  const model = useCollectionMenuModel(contentId)
  const menus = useStore(model.list)
  const [changes, setChanges] = useState<Change[]>([])
  const { style, close } = usePanelSlide(SLIDE)
  const leave = () => close(onClose)

  useEffect(() => {
    model.fetch().then(() => {
      const [first, ...others] = model.list.getState().data
      // There is nothing to choose from.
      if (first && !first.hasAdded && !others.length) setChanges([first])
    })
  }, [model])

  const isChanged = (menu: Change) => changes.some((change) => change.contentId === menu.contentId)
  const toggle = (menu: Change) =>
    setChanges(isChanged(menu) ? changes.filter((change) => change.contentId !== menu.contentId) : [...changes, menu])

  const create = async (menu: MenuWords) => {
    const created = { contentId: await addMenu(menu), hasAdded: false }
    await model.fetch().catch(errorHandle)
    setChanges((held) => [...held, created])
  }

  const submit = useStable(async () => {
    const results = await Promise.allSettled(
      changes.map((menu) =>
        menu.hasAdded ? model.delRecipeFromMenu(menu.contentId) : model.addRecipeToMenu(menu.contentId),
      ),
    )
    onSuccss()
    const refusal = results.find((result) => result.status === 'rejected')
    if (!refusal) {
      openTopTip('操作成功')
      leave()
      return
    }
    message(refusal.reason.message)
    await model.fetch()
    setChanges(changes.filter((_, index) => results[index].status === 'rejected'))
  })
  const [submitOnce] = useState(() => oneAtATime(submit))

  return (
    <BackHandlerContainer onBack={leave}>
      <View style={styles.layer}>
        <Pressable accessibilityLabel="关闭" style={StyleSheet.absoluteFill} onPress={leave} />
        <Animated.View style={[styles.panel, style]}>
          <View style={styles.header}>
            <Text style={styles.title}>选择食单</Text>
            <TouchableOpacity onPress={() => page.showView(<CollectionEditForm confirm={create} />)}>
              <Text style={[styles.title, styles.add]}>+新建食单</Text>
            </TouchableOpacity>
          </View>
          <LongList
            data={menus}
            keyExtractor={(menu) => String(menu.contentId)}
            extraData={changes}
            renderItem={({ item }) => (
              <MenuRow menu={item} isChosen={item.hasAdded !== isChanged(item)} onPress={() => toggle(item)} />
            )}
            onBottom={() => model.fetchMore()}
          />
          <View style={!changes.length && styles.inactive}>
            <FilledButton title="完成" style={styles.button} onPress={() => changes.length && submitOnce()} />
          </View>
        </Animated.View>
      </View>
    </BackHandlerContainer>
  )
}

interface MenuRowProps {
  menu: RecipeMenu
  isChosen: boolean
  onPress(): void
}

const MenuRow = ({ menu, isChosen, onPress }: MenuRowProps) => (
  <Pressable style={styles.row} onPress={onPress}>
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.name}>
        {menu.coverTitle}
      </Text>
      <Text numberOfLines={1} style={styles.count}>
        {menu.totalNum}个食谱
      </Text>
    </View>
    <CheckBox isChecked={isChosen} />
  </Pressable>
)

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  panel: {
    height: HEIGHT,
    paddingBottom: common.bottomSpace,
    borderTopLeftRadius: rpx(20),
    borderTopRightRadius: rpx(20),
    backgroundColor: '#fff',
  },
  header: { flexDirection: 'row', justifyContent: 'space-between', padding: rpx(30) },
  title: { fontSize: rpx(32), lineHeight: rpx(45), fontWeight: 'bold', color: colors.black31 },
  add: { color: colors.orangeB },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(150),
    marginHorizontal: rpx(30),
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
  },
  words: { flex: 1, marginRight: rpx(30) },
  name: { fontSize: rpx(30), lineHeight: rpx(44), fontWeight: 'bold', color: colors.black31 },
  count: { marginTop: rpx(6), fontSize: rpx(24), lineHeight: rpx(34), color: '#999' },
  button: { marginVertical: rpx(20) },
  inactive: { opacity: 0.5 },
})
