/*
 * Draws the tab bar of a series page and translates between the tab keys used by the page and the
 * indexes used by `TabBar`.
 */
import { TabBar } from '@/components/ui/TabBar'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'

/** Tabs on the page of a series: introduction, list of its courses, and students' homework. */
export type LessonTabKey = 'introduce' | 'directory' | 'dish'

/**
 * The order here is the order on screen. Both directions of the translation use this array, so
 * tabs can be moved without other changes.
 */
const tabs: { key: LessonTabKey; tabLabel: string }[] = [
  { key: 'introduce', tabLabel: '课程介绍' },
  { key: 'directory', tabLabel: '课程目录' },
  { key: 'dish', tabLabel: '学员作业' },
]

interface LessonTabsProps {
  selectedKey: LessonTabKey
  onSelect(key: LessonTabKey): void
}

export const LessonTabs = ({ selectedKey, onSelect }: LessonTabsProps) => (
  <TabBar
    itemsData={tabs}
    selectedIndex={tabs.findIndex(({ key }) => key === selectedKey)}
    onIndexChange={(index) => onSelect(tabs[index].key)}
    fontSize={rpx(30)}
    textColor={colors.black31}
    selectedTextStyle={{ fontWeight: 'bold' }}
  />
)

/**
 * Also subtracted in `useLessonTabs`: a header of 800 below a bar of 44 makes the tabs stick at
 * 800 - 40 - 44 = 716.
 */
export const LESSON_TABS_HEIGHT = 40
