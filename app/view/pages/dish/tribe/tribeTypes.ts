/** A tool that a tribe recommends. */
interface TribeArtifact {
  image: string
  link?: string
}

/** A community around one kind of baking. */
export interface Tribe {
  tribeId: number
  title: string
  /** The visitor's name among the talents. */
  clientName?: string
  /** HTML. */
  rule?: string
  artifact: TribeArtifact[]
}

/** Somebody whom a tribe has much to thank for. */
export interface TribeChief {
  clientId: number
  clientName: string
  clientImage: string
  totalPoint: number
}

export interface TribeTalent {
  grandChiefs: TribeChief[]
  littleChiefs: TribeChief[]
  /** What the visitor has contributed; a guest has no `clientId`. */
  allPoint: { clientId?: number; clientImage?: string; totalPoint: number }
  monthPoint: { totalPoint: number }
}
