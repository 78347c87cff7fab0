import { frame } from '@/platform/frame'
export const common = {
  color: { backgroundColor: '#F5F7F9', themeColor: '#FC578B' },
  size: { width: frame.width, height: frame.height },
}
