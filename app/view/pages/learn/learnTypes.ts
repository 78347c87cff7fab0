import type { CourseClient, CourseIntroduce } from '@/view/shared/educationTypes'
import type { CourseRecipe } from './materials/courseRecipe'

/** What learners of a course get. */
export interface LearnData {
  courseClient?: CourseClient
  title: string
  image: string
  price?: number
  originPrice?: number
  /** 1 when the steps are shown with their numbers. */
  isForbid?: number
  /** The steps, in groups. */
  stepClassify?: readonly StepClassify[]
  recipeCourseware?: readonly Courseware[]
  /** Pictures to keep. */
  materialImage?: readonly { link: string }[]
}

export interface StepClassify {
  educationCourseStepClassifyId: number
  title?: string
  step?: readonly CourseStep[]
}

/** A step: its video with words and recipes. */
export interface CourseStep {
  educationCourseStepId: number
  educationCourseId: number
  educationCourseStepClassifyId: number
  title?: string
  /** HTML. */
  coverTitle?: string
  /** The video in three definitions, the best first, each on two servers. */
  videoUrl?: string
  videoUrl2?: string
  hDVideoUrl?: string
  hDVideoUrl2?: string
  sDVideoUrl?: string
  sDVideoUrl2?: string
  /** What everybody may see of it. */
  trySeeUrl?: string
  trySeeUrl2?: string
  /** How the amounts of `recipe` can be changed: one of `EducationFormulaTypeEnum`. */
  formulaType: number
  recipe?: readonly CourseRecipe[]
  /** Takes the place of `coverTitle` when there is any. */
  recipeImageText?: readonly CourseImageText[]
}

/** A picture with a text below it. One of the two may be empty. */
export interface CourseImageText {
  educationCourseSummaryExtendId: number
  title: string
  /** The picture's address. */
  introduce: string
}

/** A recipe of the course with its notes, to be read without a video. */
export interface Courseware {
  educationCourseSummaryExtendClassifyId: number
  title: string
  formulaType: number
  recipe?: readonly CourseRecipe[]
  recipeImageText?: readonly CourseImageText[]
  /** Takes the place of `recipeImageText` when that is empty. */
  summary?: readonly CourseIntroduce[]
}
