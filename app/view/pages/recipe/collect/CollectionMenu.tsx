import { useEffect, useState } from 'react'
import { ActivityIndicator, Animated, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { CheckBox } from '@/components/ui/CheckBox'
import { FilledButton } from '@/components/ui/FilledButton'
import { LongList } from '@/components/ui/LongList'
import { openTopTip } from '@/core/dialog/tips'
import { usePanelSlide } from '@/core/dialog/useSlide'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { onNewConnection } from '@/core/util/onNewConnection'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { RecipeMenu } from '@/view/shared/recipeMenu'
import { CollectionEditForm, type RecipeListTexts } from './CollectionEditForm'
import { useCollectionMenuModel } from './CollectionMenuModel'

interface CollectionMenuProps {
  /** Id of the recipe to add to lists. */
  contentId: string
  /** Creates a list. Resolves to its id, or to undefined if that failed and the user has seen an error message. */
  addMenu(menu: RecipeListTexts): Promise<number | undefined>
  /** Called after the recipe was added to lists or removed from them, even if some of the requests failed. */
  onSuccss(): void
  /** Called when the sheet has slid out of view. */
  onClose(): void
}

const SHEET_HEIGHT = rpx(705)
const SLIDE_ANIMATION = { from: SHEET_HEIGHT, duration: 250 }

/** A bottom sheet in which the user adds a recipe to their recipe lists, or removes it from them. */
export function CollectionMenu({ contentId, addMenu, onSuccss, onClose }: CollectionMenuProps) {
  const model = useCollectionMenuModel(contentId)
  const menus = model.list
  /**
   * Whether the lists were loaded since the sheet opened. Until then, the sheet shows the cached lists from last time.
   */
  const [isLoaded, setLoaded] = useState(false)
  /** For each list id, whether the user wants the list to contain the recipe. Unchanged lists are missing. */
  const [choices, setChoices] = useState<Record<number, boolean>>({})
  const { style, close } = usePanelSlide(SLIDE_ANIMATION)
  const leave = () => close(onClose)

  const load = useStableCallback(async () => {
    if (!(await model.fetch())) return
    const [first, ...others] = model.list.data
    if (first && !others.length) setChoices((held) => ({ [first.contentId]: true, ...held }))
    setLoaded(true)
  })
  useEffect(() => {
    load()
    return onNewConnection(() => model.list.hasFailed && load())
  }, [load, model])

  const isChosen = (menu: RecipeMenu) => choices[menu.contentId] ?? (isLoaded && menu.hasAdded)
  const changes = isLoaded ? menus.data.filter((menu) => isChosen(menu) !== menu.hasAdded) : []

  const create = async (menu: RecipeListTexts) => {
    const contentId = await addMenu(menu)
    if (!contentId) return false
    await load()
    setChoices((held) => ({ ...held, [contentId]: true }))
    return true
  }

  const submit = async () => {
    if (!changes.length) return
    const isDone = await model.toggle(changes)
    onSuccss()
    // Some of the requests failed. Reload the lists, so that only the failed changes are sent next time.
    if (!isDone) return load()
    openTopTip('操作成功')
    leave()
  }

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
            extraData={[choices, isLoaded, menus.hasFailed]}
            renderItem={({ item }) => (
              <MenuRow
                menu={item}
                isChosen={isChosen(item)}
                isLoading={!isLoaded && !menus.hasFailed}
                onPress={() => setChoices({ ...choices, [item.contentId]: !isChosen(item) })}
              />
            )}
            onBottom={() => (isLoaded ? model.fetchMore() : load())}
          />
          <View style={!changes.length && styles.inactive}>
            <FilledButton title="完成" style={styles.button} onPress={submit} />
          </View>
        </Animated.View>
        <SecondTapShield />
      </View>
    </BackHandlerContainer>
  )
}

interface MenuRowProps {
  menu: RecipeMenu
  isChosen: boolean
  /** True until the app knows whether this list contains the recipe. */
  isLoading: boolean
  onPress(): void
}

const MenuRow = ({ menu, isChosen, isLoading, onPress }: MenuRowProps) => (
  <Pressable style={styles.row} onPress={onPress}>
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.name}>
        {menu.coverTitle}
      </Text>
      <Text numberOfLines={1} style={styles.count}>
        {menu.totalNum}个食谱
      </Text>
    </View>
    {isLoading ? <ActivityIndicator size="small" color="#999" /> : <CheckBox isChecked={isChosen} />}
  </Pressable>
)

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  panel: {
    height: SHEET_HEIGHT,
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
