import type { List } from 'immutable'
import { StyleSheet, View } from 'react-native'
import { FeedCell, type FeedCellActions, type FeedRow } from '@/components/content/FeedCell'
import { HomeworkSection } from '@/components/content/HomeworkSection'
import type { Homework } from '@/components/content/homework'
import type { ListCellProps } from '@/components/ui/ListView'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'

interface PostCellProps extends ListCellProps<FeedRow, FeedCellActions> {
  /** The latest homework of all courses. It's shown above the first post. */
  homework?: List<Homework>
}

export const PostCell = ({ index, data, action, homework }: PostCellProps) => (
  <>
    {index === 0 && homework && (
      <View style={styles.homework}>
        <HomeworkSection
          title="学堂作业"
          moreTitle="查看全部"
          homework={homework}
          onPress={() => page.go('/universityNewDishList')}
        />
      </View>
    )}
    <FeedCell data={data} action={action} />
  </>
)

const styles = StyleSheet.create({ homework: { marginBottom: rpx(16) } })
