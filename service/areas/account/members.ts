import type { IconName } from '../../pictures/icons'
import { getPortraitUrl } from '../../pictures/pictureUrls'
import type { Member } from '../../records'
import { formatHoursAgo } from '../../shared/time'
import { getSocialLogin, QQ_TYPE, WECHAT_TYPE } from './socialUsers'

/** For trying out the login: the phone number of the first sample member, and the password of all sample members. */
const SAMPLE_LOGIN = { phone: '13800000000', password: 'panquo123' }

const BLOCKED_MEMBER_NAME = '被误封的小陈'

const sampleBakers: [name: string, face: IconName, sign: string, isMaster?: 1][] = [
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
  [BLOCKED_MEMBER_NAME, 'zipper-mouth-face', '我真的没有发广告。'],
]

export function createMembers() {
  const members = [['烘焙新手小满', 'boy-light', '刚买了烤箱，请多关照！'] as const, ...sampleBakers].map(
    ([name, face, sign, isMaster = 0], i): Member => ({
      clientId: 11 + i,
      name,
      image: getPortraitUrl(face, i),
      sign,
      createTime: formatHoursAgo(24 * (40 + i * 77)),
      isMaster,
      isBlocked: name === BLOCKED_MEMBER_NAME,
      phone: i === 0 ? SAMPLE_LOGIN.phone : `1390000${1000 + i}`,
      areaCode: '+86',
      password: SAMPLE_LOGIN.password,
      mail: '',
      gender: 0,
      address: '',
      socialLogins: i === 1 ? [getSocialLogin(WECHAT_TYPE, 'wechat-001'), getSocialLogin(QQ_TYPE, 'qq-001')] : [],
    }),
  )
  return new Map(members.map((member) => [member.clientId, member]))
}
