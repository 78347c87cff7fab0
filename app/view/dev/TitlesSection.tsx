import { CaptionTitle } from '@/components/ui/CaptionTitle'
import { DecoratedTitle } from '@/components/ui/DecoratedTitle'
import { MarkedSectionTitle } from '@/components/ui/MarkedSectionTitle'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { Example } from './Example'

export const TitlesSection = () => (
  <>
    <Example label="SectionTitle">
      <SectionTitle title="推荐课程" moreTitle="查看全部" moreLink="/university" />
    </Example>
    <Example label="CaptionTitle: alone, with a caption, with a link">
      <CaptionTitle title="图文详情" />
      <CaptionTitle title="图文详情" coverTitle="每一步都看得清楚" />
      <CaptionTitle title="图文详情" link="/live?type=new&type=test" />
    </Example>
    <Example label="DecoratedTitle">
      <DecoratedTitle title="今日任务" />
    </Example>
    <Example label="MarkedSectionTitle">
      <MarkedSectionTitle title="课程介绍" />
    </Example>
  </>
)
