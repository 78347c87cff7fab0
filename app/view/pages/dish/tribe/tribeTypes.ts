/** A tool that a tribe recommends. */
interface TribeArtifact {
  image: string
  link?: string
}

/** A group of users in the community, e.g. for one kind of baking. */
export interface Tribe {
  tribeId: number
  title: string
  /** Name of the current user, shown next to their points. */
  clientName?: string
  /** The rules of the tribe, as HTML. */
  rule?: string
  artifact: TribeArtifact[]
}

/** A top contributor of a tribe. */
export interface TribeChief {
  clientId: number
  clientName: string
  clientImage: string
  totalPoint: number
}

/** The top contributors of a tribe, and the points that the current user has earned there. */
export interface TribeTalent {
  grandChiefs: TribeChief[]
  littleChiefs: TribeChief[]
  /** All points that the current user has earned in the tribe. Guests have no `clientId`. */
  allPoint: { clientId?: number; clientImage?: string; totalPoint: number }
  /** Points of the current user in this month. */
  monthPoint: { totalPoint: number }
}
