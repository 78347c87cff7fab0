const HOUR_MS = 60 * 60 * 1000

/** Returns a time in the server's format, "yyyy-MM-dd hh:mm:ss". Negative hours are in the future. */
export const formatHoursAgo = (hours: number) => formatTime(new Date(Date.now() - hours * HOUR_MS))

/** `time` is in the server's format. */
export const getHoursSince = (time: string) => (Date.now() - new Date(time.replace(' ', 'T')).getTime()) / HOUR_MS

/** Returns today's date with this hour, e.g. "2024-03-05 20:00:00" for 20. Hours from 24 are on the following days. */
export const formatTodayAt = (hour: number) => formatTime(new Date(new Date().setHours(hour, 0, 0, 0)))

function formatTime(moment: Date) {
  const localTime = new Date(moment.getTime() - moment.getTimezoneOffset() * 60_000)
  return localTime.toISOString().slice(0, 19).replace('T', ' ')
}
