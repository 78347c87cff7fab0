import type { AreaCodeGroup } from '@/view/pages/account/accountTypes'

const sampleAreaCodes: Record<string, string> = {
  commonlyUsed: '+86 中国大陆|+852 中国香港|+853 中国澳门|+886 中国台湾|+1 美国',
  A: '+61 澳大利亚|+43 奥地利|+20 埃及',
  B: '+32 比利时|+55 巴西',
  D: '+49 德国|+45 丹麦',
  F: '+33 法国|+358 芬兰|+63 菲律宾',
  H: '+82 韩国|+31 荷兰',
  J: '+1 加拿大|+855 柬埔寨',
  M: '+1 美国|+60 马来西亚',
  R: '+81 日本|+46 瑞典|+41 瑞士',
  T: '+66 泰国|+90 土耳其',
  X: '+65 新加坡|+64 新西兰|+34 西班牙',
  Y: '+44 英国|+39 意大利|+62 印度尼西亚|+84 越南',
}

export const areaCodesByLetter = Object.entries(sampleAreaCodes).map(
  ([firstLetter, codes]): AreaCodeGroup => ({
    firstLetter,
    areaPhoneCode: codes.split('|').map((row) => {
      const [areaCode, areaNameCN] = row.split(' ')
      return { areaCode, areaNameCN }
    }),
  }),
)
