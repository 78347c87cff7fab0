import { portrait } from '../../pictures/addresses'
import type { IconName } from '../../pictures/icons'
import type { Member } from '../../records'
import { hoursAgo } from '../../shared/time'
import { QQ, socialUser, WECHAT } from './socialUsers'

/** Who can log in with a phone and a password from the start. */
const SAMPLE_LOGIN = { phone: '13800000000', password: 'panquo123' }

const BLOCKED = '被误封的小陈'

const bakers: [name: string, face: IconName, sign: string, isMaster?: 1][] = [
  ['小麦的厨房', 'woman-light', '每天一炉，慢慢变好。', 1],
  ['圆圆妈妈', 'woman-cook-light', '给女儿做的，都用最好的黄油。', 1],
  ['阿泽面包房', 'man-cook-light', '十年面包师，专治不出膜。', 1],
  ['糖霜小姐', 'woman-artist-light', '裱花是会上瘾的。'],
  ['麦田里的猫', 'cat-face', '猫负责看炉子，我负责揉面。'],
  ['云朵戚风', 'girl-light', '只研究戚风，第 137 次。'],
  ['南瓜老师', 'teacher-light', '有问题就问，别怕失败。', 1],
  ['外婆的烤箱', 'old-woman-light', '老方子，新烤箱。'],
  ['豆沙包', 'rabbit-face', '中式点心爱好者。'],
  ['柠檬气泡', 'woman-student-light', '宿舍小烤箱，也能开甜品店。'],
  ['老周做面包', 'man-beard-light', '酸种第 4 年，名字叫小白。', 1],
  ['熊先生的下午茶', 'bear', '三点半，该吃蛋糕了。'],
  [BLOCKED, 'zipper-mouth-face', '我真的没有发广告。'],
]

export function createMembers() {
  const members = [['烘焙新手小满', 'boy-light', '刚买了烤箱，请多关照！'] as const, ...bakers].map(
    ([name, face, sign, isMaster = 0], i): Member => ({
      clientId: 11 + i,
      name,
      image: portrait(face, i),
      sign,
      createTime: hoursAgo(24 * (40 + i * 77)),
      isMaster,
      isBlocked: name === BLOCKED,
      phone: i === 0 ? SAMPLE_LOGIN.phone : `1390000${1000 + i}`,
      areaCode: '+86',
      password: SAMPLE_LOGIN.password,
      mail: '',
      gender: 0,
      address: '',
      binds: i === 1 ? [socialUser(WECHAT, 'wechat-001'), socialUser(QQ, 'qq-001')] : [],
    }),
  )
  return new Map(members.map((member) => [member.clientId, member]))
}
