const HOUR = 60 * 60 * 1000

/** A moment as the service writes it: "yyyy-MM-dd hh:mm:ss", the given number of hours ago. */
export const hoursAgo = (hours: number) => write(new Date(Date.now() - hours * HOUR))

/** The full hour of today. */
export const todayAt = (hour: number) => write(new Date(new Date().setHours(hour, 0, 0, 0)))

function write(moment: Date) {
  moment.setMinutes(moment.getMinutes() - moment.getTimezoneOffset())
  return moment.toISOString().slice(0, 19).replace('T', ' ')
}
