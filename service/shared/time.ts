const HOUR = 60 * 60 * 1000

/** A moment as the service writes it: "yyyy-MM-dd hh:mm:ss", the given number of hours ago. */
export function hoursAgo(hours: number) {
  const moment = new Date(Date.now() - hours * HOUR)
  moment.setMinutes(moment.getMinutes() - moment.getTimezoneOffset())
  return moment.toISOString().slice(0, 19).replace('T', ' ')
}
