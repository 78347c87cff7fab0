/** So many ms the service's clock is ahead of the phone's, which may be wrong. */
let ahead = 0

/** Reads the clock of an answer. Where a browser hides that, the phone's own one counts. */
export function learnServiceTime({ headers }: Response) {
  const time = Date.parse(headers.get('date') ?? '')
  if (time) ahead = time - Date.now()
}

/** What time it is for the service. It is never too late, but too early by the time that an answer takes. */
export const serviceTime = () => Date.now() + ahead
