import type { CourseClient, CourseIntroduce } from '@/view/shared/educationTypes'
import type { CourseRecipe } from './materials/courseRecipe'

/** A course with its content: steps with videos, and courseware (recipes and notes to read without the videos). */
export interface LearnData {
  courseClient?: CourseClient
  title: string
  image: string
  price?: number
  originPrice?: number
  /** 1 if the steps are shown with their numbers. */
  isForbid?: number
  /** The steps, in groups. */
  stepClassify?: readonly StepClassify[]
  recipeCourseware?: readonly Courseware[]
  /** Pictures that the user can download. */
  materialImage?: readonly { link: string }[]
}

/** A group of steps, e.g. "准备" (preparation). */
export interface StepClassify {
  educationCourseStepClassifyId: number
  title?: string
  step?: readonly CourseStep[]
}

export interface CourseStep {
  educationCourseStepId: number
  educationCourseId: number
  educationCourseStepClassifyId: number
  title?: string
  /** Instructions as HTML. */
  coverTitle?: string
  /** URLs of the video in three qualities, the best first, each on two servers. */
  videoUrl?: string
  videoUrl2?: string
  hDVideoUrl?: string
  hDVideoUrl2?: string
  sDVideoUrl?: string
  sDVideoUrl2?: string
  /** URLs of the free preview, on two servers. */
  trySeeUrl?: string
  trySeeUrl2?: string
  /** How the amounts of `recipe` can be changed: one of `EducationFormulaTypeEnum`. */
  formulaType: number
  recipe?: readonly CourseRecipe[]
  /** Instructions as pictures with texts. Shown instead of `coverTitle` if there are any. */
  recipeImageText?: readonly CourseImageText[]
}

/** A picture with a text below it. One of the two may be empty. */
export interface CourseImageText {
  educationCourseSummaryExtendId: number
  title: string
  /** URL of the picture. */
  introduce: string
}

/** A recipe of the course with notes, for reading without the video. */
export interface Courseware {
  educationCourseSummaryExtendClassifyId: number
  title: string
  formulaType: number
  recipe?: readonly CourseRecipe[]
  recipeImageText?: readonly CourseImageText[]
  /** Notes that are shown if `recipeImageText` is empty. */
  summary?: readonly CourseIntroduce[]
}
