export interface Medal {
  medalId: number
  name: string
  /** HTML */
  description: string
  image: string
  /** Shown as long as the user hasn't earned the medal. */
  grayImage: string
  isExist: boolean | number
}

export interface MedalSection {
  title: string
  /** Those that the user has earned. */
  num: number
  data: Medal[]
}
