export interface Medal {
  medalId: number
  name: string
  /** Explains what the medal is given for, as HTML. */
  description: string
  image: string
  /** A gray version of `image`, shown if the user hasn't earned the medal yet. */
  grayImage: string
  /** Whether the user has earned the medal. */
  isExist: boolean | number
}

export interface MedalSection {
  title: string
  /** Number of medals in this section that the user has earned. */
  num: number
  data: Medal[]
}
