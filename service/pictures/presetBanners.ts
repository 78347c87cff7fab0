/*
 * Holds the texts and the scene of each preset banner under a short key. The const assertion keeps
 * keys and scene names as literal types, while satisfies rejects an entry whose scene isn't valid.
 */
import type { Scene } from './scenes'

/** Banners with a fixed content: the title, the line below, and what the picture shows. */
export const presetBanners = {
  challenge: ['晒作业 赢好礼', '本周主题：草莓季', ['cake-berry', 'strawberry', 'wrapped-gift']],
  newbie: ['7 天学会烘焙', '从一盘曲奇开始', ['cookie', 'butter', 'glass-of-milk']],
  bread: ['手揉也能出膜', '面包入门 12 讲', ['dough-vanilla', 'glass-of-milk', 'bread']],
  mooncake: ['月饼提前学', '广式 · 苏式 · 流心', ['moon-cake', 'egg', 'teapot']],
  collection: ['一起做食单', '把拿手方子分享给大家', ['tart-lemon', 'kiwi-fruit', 'strawberry']],
  mall: ['Mulbo 换好物', '模具 · 围裙 · 课程券', ['cupcake', 'coin', 'wrapped-gift']],
  sign: ['每日签到', '连签 7 天领惊喜', ['doughnut', 'calendar', 'sparkles']],
  classroom: ['走进直播教室', '老师的新课和系列课', ['chiffon-vanilla', 'egg', 'clapper-board']],
  live: ['今晚 8 点直播', '可颂开酥不混酥', ['croissant', 'butter', 'clapper-board']],
} as const satisfies Record<string, [string, string, Scene]>

/**
 * Derived from the object's keys, so a new banner extends this type.
 */
export type PresetBannerName = keyof typeof presetBanners
