import { bakersIn, SAMPLE_MEMBER } from '../../shared/lookup'
import { setMark } from '../../shared/marks'
import type { State } from '../../state'

const MOST_LIKES = 6

/** Who follows whom, and who likes what: so pages show faces from the start. */
export function addSampleMarks(state: State) {
  const bakers = bakersIn(state)
  const follow = (clientId: number, followed: number) => {
    const member = state.members.get(clientId)
    if (member && clientId !== followed) setMark({ state, member }, 'follow', followed, true)
  }
  bakers.forEach((baker, i) => {
    for (const step of [1, 2, 5]) follow(baker, bakers[(i + step) % bakers.length])
    if (i % 2) follow(baker, SAMPLE_MEMBER)
    if (i % 4 === 3) follow(SAMPLE_MEMBER, baker)
  })

  ;[...state.contents.keys()].forEach((contentId, c) => {
    for (let i = 0; i < c % MOST_LIKES; i++) {
      const member = state.members.get(bakers[(c + i * 5) % bakers.length])
      if (member) setMark({ state, member }, 'like', contentId, true)
    }
  })
}
