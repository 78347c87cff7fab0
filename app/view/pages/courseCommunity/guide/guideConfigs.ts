import { createCourseClickTracker } from '@/components/content/createCourseClickTracker'
import type { NavBarButton } from '@/components/ui/NavBar'
import { page } from '@/core/page/page'

interface GuideTab {
  tabLabel: string
  /** Id of the tab's list, sent to the server as the parameter `type`. */
  type: number
  /**
   * True if the rows open regular courses. These are sold separately, so users can open them without unlocking the
   * guide.
   */
  opensRegularCourses?: boolean
}

interface GuideConfig {
  tabs: GuideTab[]
  navBarButton: NavBarButton
  /**
   * Storage key that remembers whether the user has opened the guide before. On the first visit, its video starts
   * automatically.
   */
  firstVisitKey?: string
  /** Whether the page has a button to unlock all videos. */
  canUnlock?: boolean
  /** Called with the link of each row that the user opens, for analytics. */
  trackOpenedLink?(link: string): void
}

/** The settings of the beginners' guide (`/newbie`) and the baking encyclopedia (`/baike`). */
export const guideConfigs: Record<string, GuideConfig> = {
  newbie: {
    tabs: [
      { tabLabel: '新手必做', type: 4, opensRegularCourses: true },
      { tabLabel: '技巧百科', type: 1 },
      { tabLabel: '工具介绍', type: 2 },
      { tabLabel: '材料介绍', type: 3 },
    ],
    navBarButton: { title: '意见反馈', onPress: () => page.go('/account/feedback') },
    firstVisitKey: 'pqo_newbie_first',
    canUnlock: true,
  },
  baike: {
    tabs: [
      { tabLabel: '基础技巧', type: 5 },
      { tabLabel: '工具材料', type: 6 },
      { tabLabel: '进阶干货', type: 7 },
      { tabLabel: '精选专题', type: 8 },
    ],
    navBarButton: { title: '烘焙问答', onPress: () => page.go('/questionAndAnswer') },
    trackOpenedLink: createCourseClickTracker('lesson_from_baike'),
  },
}
