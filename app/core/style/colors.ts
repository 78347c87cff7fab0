/** Color palette of newer screens. Older ones use `common.color`. */
export const colors = {
  backgroundColor: '#F0F0EF',
  blackA: '#4A4945',
  black31: '#313131',
  grayA: '#EFEFEF',
  grayB: '#E8E8E8',
  /** For selected items and main buttons. */
  accent: '#F66A56',
  orangeA: '#F7866A',
  orangeB: '#E98B71',
  greenA: '#A2D24E',
  golden: '#FBB66C',
  blue: '#576B95',
  wechat: '#2DBE60',
} as const
