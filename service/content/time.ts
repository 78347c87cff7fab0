import dayjs from 'dayjs'

/** A moment as the service writes it: "yyyy-MM-dd hh:mm:ss", the given number of hours ago. */
export const hoursAgo = (hours: number) => dayjs().subtract(hours, 'hour').format('YYYY-MM-DD HH:mm:ss')
