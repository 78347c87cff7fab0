import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { loadOwnLesson } from '../ownLesson'

/** What a teacher writes about a series. */
export interface SeriesFields {
  image: string
  title: string
  summary: string
  /** As it was typed; empty or 0 for none. */
  price: string
}

/** In yuan with two decimals, as the service wants it. What is less than a cent is left out. */
export function toCents(price: number) {
  const [yuan, cents = ''] = String(price).split('.')
  return `${yuan}.${cents.slice(0, 2).padEnd(2, '0')}`
}

/** A new series, or the one that the screen's address names. */
export const liveCreateSeriesModel = Models.createClass({
  contentId: slot<string | null>(),
  /** The series as the service has it. */
  series: slot<LiveLesson | undefined>(),
  teacherInfo: { image: '', title: '', summary: '', price: '' } as SeriesFields,
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.contentId = this.getQueryArgv('contentId')
  },

  async fetch() {
    const series = await loadOwnLesson(this, this.contentId)
    this.hasFailed = !series
    if (series) {
      const { image = '', title = '', summary = '', price = 0 } = series
      this.series = series
      this.teacherInfo = { image, title, summary, price: String(price) }
    }
    this.change()
  },

  dataOnChange(changes: Partial<SeriesFields>) {
    this.teacherInfo = { ...this.teacherInfo, ...changes }
    this.change()
  },

  /** Gives the id of the new series; nothing after a refusal. */
  createSeries(price: number) {
    const { image, title, summary } = this.teacherInfo
    return ask.post<number>('/course/addSeries', { image, title: title.trim(), summary, price: toCents(price) })
  },
  mod(price: number) {
    return tell('/course/mod', { ...this.series, ...this.teacherInfo, price })
  },
  deleteSeries() {
    return tell('/course/del', { educationCourseId: this.contentId })
  },
})
export type liveCreateSeriesModel = InstanceType<typeof liveCreateSeriesModel>
