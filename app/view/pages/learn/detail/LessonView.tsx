/*
 * Reports `arrive` once mounted and shows a loading page until the course is there, so
 * `LessonScreen` can rely on a loaded course.
 */
import { LoadingPage } from '@/components/ui/Loading'
import { Views } from '@/core/framework/Views'
import type { LessonController } from './LessonController'
import { LessonScreen } from './LessonScreen'

export const LessonView = Views.createClass<LessonController>()({
  componentDidMount() {
    this.action('arrive')
  },

  render() {
    const { isLoaded, loading, ...course } = this.props
    if (!isLoaded) return <LoadingPage {...loading} />
    return <LessonScreen {...course} action={this.action} />
  },
})
