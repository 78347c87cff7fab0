/** The palette of new screens. Older ones take theirs from `common.color`. */
export const colors = {
  backgroundColor: '#F0F0EF',
  blackA: '#4A4945',
  black31: '#313131',
  grayA: '#EFEFEF',
  grayB: '#E8E8E8',
  /** Marks what is chosen, and what sells. */
  accent: '#F66A56',
  orangeA: '#F7866A',
  orangeB: '#E98B71',
  greenA: '#A2D24E',
  golden: '#FBB66C',
  blue: '#576B95',
  wechat: '#2DBE60',
} as const
