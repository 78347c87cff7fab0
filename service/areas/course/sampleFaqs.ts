import type { Scene } from '../../pictures/scenes'

interface SampleFaq {
  /** Short label for the question, e.g. "表面开裂" ("cracked surface"). */
  tag: string
  text: string
  /** Some answers contain XML entities such as "&quot;". Undefined if the teacher hasn't answered yet. */
  answer?: string
  picture?: Scene
}

/** Questions that are asked in every sample course. */
export const sampleFaqs: SampleFaq[] = [
  {
    tag: '表面开裂',
    text: '烤到一半表面就开裂了，是温度太高吗？',
    answer:
      '多半是上火太强。把烤盘往下放一层，温度降 10℃，时间加 5 分钟。表面先结皮、里面还在长高，就会把它顶开。烤箱温度计很便宜，先量一量再调。',
    picture: ['chiffon-vanilla', 'egg'],
  },
  {
    tag: '消泡',
    text: '翻拌的时候总是消泡，面糊越拌越稀怎么办？',
    answer: '蛋白要打到提起有小弯钩，翻拌用 &quot;从底部捞起、转盆&quot; 的手法，30 下以内拌完。看到面糊八分匀就停手。',
  },
  {
    tag: '黄油软化\n到什么程度',
    text: '黄油要软化到什么程度？微波炉加热可以吗？',
    answer: '手指轻轻一按就有坑、但没有出油。微波炉可以用，每次 5 秒，看到边上开始化就停。',
    picture: ['bowl-cream', 'butter'],
  },
  {
    tag: '粘模',
    text: '脱模的时候底部总是粘住，撕坏了好几个。',
    answer: '先倒扣放凉，至少 1 小时。阳极模具不要抹油，脱模刀贴着模具壁走一圈就下来了。',
  },
  {
    tag: '回缩塌腰',
    text: '出炉的时候很高，放凉以后缩了一大圈。',
    answer: '没有烤透。竹签插到中间，拔出来干净再出炉，出炉后马上震一下，倒扣放凉。',
  },
  {
    tag: '上色不均',
    text: '左边深右边浅，是烤箱的问题吗？',
    answer: '家用烤箱都有这样的脾气。烤到三分之二的时候把烤盘转 180 度。',
  },
  {
    tag: '可以减糖吗',
    text: '配方里的糖可以减一半吗？家里老人不吃太甜的。',
    answer: '可以减 20%。再少的话，蛋白会不稳定，组织也会变粗，请先按配方成功一次再调整。',
  },
  {
    tag: '保存多久',
    text: '做好以后可以放几天？要不要放冰箱？',
    answer: '密封常温 2 天，冷藏 4 天，冷冻 3 周。吃之前回温 20 分钟，口感和刚做好差不多。',
    picture: ['wrapped-gift', 'cookie'],
  },
  {
    tag: '模具换算',
    text: '我只有 8 寸的模具，配方是 6 寸的，怎么换算？',
    answer: '全部材料乘以 1.8，时间加 10 到 15 分钟，温度降 10℃。',
  },
  {
    tag: '面粉',
    text: '没有低筋面粉，可以用中筋面粉加玉米淀粉吗？',
    answer: '可以，中筋面粉和玉米淀粉按 4:1 混合过筛两次。',
  },
  {
    tag: '打发过头',
    text: '奶油打成豆腐渣了，还能救回来吗？',
    answer: '加一勺没打发的冷奶油，用刮刀慢慢拌匀，大多能救回来。',
  },
  { tag: '风炉', text: '用风炉的话，温度和时间要怎么改？' },
]
