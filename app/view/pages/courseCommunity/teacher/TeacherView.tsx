import { List } from 'immutable'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseDishCard } from '@/components/content/CourseDishCard'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import type { Homework } from '@/components/content/homework'
import { getListProps, type ListCellProps, type ListRow } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { TabBar } from '@/components/ui/TabBar'
import { TabbedList } from '@/components/ui/TabbedList'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { createRecord, type ImmutableRecord } from '@/core/util/immutable'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { ImmutableCourseRow } from '@/view/shared/courseRow'
import type { TeacherController, TeacherListName } from './TeacherController'
import { TeacherHeader } from './TeacherHeader'

const tabs: { tabLabel: string; list: TeacherListName }[] = [
  { tabLabel: '全部课程', list: 'allCourse' },
  { tabLabel: '最新课程', list: 'newCourse' },
  { tabLabel: '学员作业', list: 'homework' },
]

/** A list row with two cards side by side. The last row can have only one. */
type CardPair = ImmutableRecord<{ key: string; cards: List<ListRow> }>

const toCardPairs = (cards: List<ListRow>) =>
  cards
    .toArray()
    .flatMap((card, index) => (index % 2 ? [] : [[card, cards.get(index + 1)]]))
    .map((pair): CardPair => {
      const rowCards = List(pair.flatMap((card) => card ?? []))
      return createRecord({ key: rowCards.map((card) => card.get('key')).join(), cards: rowCards })
    })

export function TeacherView({ teacherInfo, allCourse, newCourse, newDishs, action }: PageProps<TeacherController>) {
  const [selectedIndex, setSelectedIndex] = useState(0)
  const { itemsData, ...rest } = getListProps([allCourse, newCourse, newDishs][selectedIndex] as typeof allCourse)
  const like = useStableCallback((key: RowKey) => action('like', key))
  return (
    <View style={styles.page}>
      <NavBar
        left={{ type: 'back' }}
        right={{
          source: images.common.search,
          title: '搜索',
          onPress: () => page.go(`/search/detail/ ?type=teacher&clientId=${teacherInfo.get('clientId')}`),
        }}
      />
      <TabbedList
        {...rest}
        itemsData={List(toCardPairs(itemsData))}
        cell={PairRow}
        cellProps={{ isHomework: selectedIndex === 2 }}
        action={like}
        header={<TeacherHeader teacher={teacherInfo} />}
        selectedIndex={selectedIndex}
        renderTabs={(_isStuck, showTabs) => (
          <TabBar
            itemsData={tabs}
            selectedIndex={selectedIndex}
            onPress={(index) => {
              setSelectedIndex(index)
              action('fetch', tabs[index].list)
              showTabs()
            }}
          />
        )}
      />
    </View>
  )
}

const PairRow = ({
  data,
  index,
  action,
  isHomework,
}: ListCellProps<CardPair, (key: RowKey) => void> & { isHomework: boolean }) => (
  <View style={[styles.row, !isHomework && styles.courses]}>
    {data
      .get('cards')
      .map((card, column) =>
        isHomework ? (
          <CourseDishCard
            key={card.get('key')}
            data={card as unknown as Homework}
            index={index * 2 + column}
            like={action}
            style={styles.homework}
          />
        ) : (
          <CourseGridCell key={card.get('key')} data={card as unknown as ImmutableCourseRow} />
        ),
      )}
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  row: { flexDirection: 'row' },
  courses: { justifyContent: 'space-between', marginHorizontal: rpx(25), marginTop: rpx(30) },
  homework: { marginTop: 0 },
})
