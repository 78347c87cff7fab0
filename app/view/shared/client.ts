import type { SessionFields } from '@/core/session/loginClientModel'

/** What a user tells about himself. */
export interface Profile {
  name: string
  image: string
  /** May hold line breaks. */
  sign: string
  mail: string
  /** 0 not disclosed, 1 male, 2 female. */
  gender: number
  /** Never shown, but sent back with the rest. */
  address: string
}

/** A user's record as the service sends it. The record of somebody else has no `mail` and no `address`. */
export interface Client extends Omit<SessionFields, keyof Profile>, Profile {
  /** The user's Mulbo, and how many the next level needs. */
  point: number
  nowLevel: number
  nextLevelPoint: number
  followNum: number
  followedNum: number
  /** 1 when the viewer follows this user. */
  isFollow: number
}
