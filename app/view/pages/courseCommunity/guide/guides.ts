import { trackLesson } from '@/components/content/trackLesson'
import type { NavBarButton } from '@/components/ui/NavBar'
import { page } from '@/core/page/page'

interface GuideTab {
  tabLabel: string
  /** The service's number of the list. */
  type: number
  /** Its rows lead to courses of the school, which have their own terms. */
  isOpen?: boolean
}

interface Guide {
  tabs: GuideTab[]
  /** Stands in the header. */
  more: NavBarButton
  /** Counts the first visit, on which the video plays by itself. */
  firstVisitKey?: string
  /** Offers to unlock all videos. */
  canUnlock?: boolean
  /** Called with the link of a row that has been opened. */
  track?(link: string): void
}

/** The path for beginners, and the encyclopedia, by their addresses. */
export const guides: Record<string, Guide> = {
  newbie: {
    tabs: [
      { tabLabel: '新手必做', type: 4, isOpen: true },
      { tabLabel: '技巧百科', type: 1 },
      { tabLabel: '工具介绍', type: 2 },
      { tabLabel: '材料介绍', type: 3 },
    ],
    more: { title: '意见反馈', onPress: () => page.go('/account/feedback') },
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
    more: { title: '烘焙问答', onPress: () => page.go('/questionAndAnswer') },
    track: trackLesson('lesson_from_baike'),
  },
}
