import type { CourseStep, Courseware, LearnData } from '@/view/pages/learn/learnTypes'
import type { CourseRecipe } from '@/view/pages/learn/materials/courseRecipe'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import type { Course, Recipe } from '../../records'
import { enroll, hasTrial, isEnrolled, visitRequestedCourse } from '../../shared/courses'
import { getPublishedRecipes, sortBySimilarity } from '../../shared/lookup'
import { isLessonPasswordCorrect } from '../live/lessons'

/**
 * Values of `formulaType`, which says what users can change to recalculate the amounts of a recipe: nothing, the
 * quantity, the flavor, or the size of the mold.
 */
const [FIXED, QUANTITY, FLAVOR, MOLD_SIZE] = [1, 2, 3, 4]

interface Lesson {
  title: string
  formulaType: number
  /** The recipe steps that the lesson explains as text, as arguments for `slice`: [0, 2] means the first two. */
  words?: [from: number, to?: number]
  /** The recipe steps that the lesson explains with their pictures, in the same format. */
  pictures?: [from: number, to?: number]
}

/** The lessons of every sample course, by chapter. Each course teaches one recipe. */
const lessonsByChapter: Record<string, Lesson[]> = {
  准备: [
    { title: '认识材料', formulaType: FIXED },
    { title: '份量与称量', formulaType: QUANTITY, words: [0, 1] },
  ],
  制作: [
    { title: '混合', formulaType: FIXED, words: [0, 2] },
    { title: '看懂每个阶段的状态', formulaType: FIXED, pictures: [1, -1] },
    { title: '入模', formulaType: MOLD_SIZE, words: [-2] },
    { title: '出炉之后', formulaType: FIXED, words: [-1] },
  ],
  进阶: [{ title: '口味变化', formulaType: FLAVOR }],
}

const flavors = ['原味', '抹茶', '可可', '伯爵红茶', '海盐焦糖', '蔓越莓']

function toCourseRecipe({ contentId, material, quantity }: Recipe, unit: string, flavour = 0): CourseRecipe {
  const educationCourseRecipeId = contentId * 10 + flavour
  const rows = [{ name: '所需材料' }, ...material.map(({ name, weight }) => ({ name, weight }))]
  if (flavour) rows.push({ name: `${flavors[flavour]}粉`, weight: '8g' })
  return {
    educationCourseRecipeId,
    unit,
    quantity,
    ratio: 1,
    mouldLength: '20cm',
    mouldWidth: '15cm',
    materials: rows.map((row, i) => ({
      ...row,
      educationCourseRecipeMaterialId: educationCourseRecipeId * 100 + i,
      link: row.name.endsWith('粉') ? '/mall' : '',
    })),
  }
}

function createLessonRecipes(recipe: Recipe, formulaType: number) {
  if (formulaType === FLAVOR) return flavors.map((name, flavour) => toCourseRecipe(recipe, name, flavour))
  const unit = { [QUANTITY]: '份量', [MOLD_SIZE]: '方形模具' }[formulaType] ?? ''
  return [toCourseRecipe(recipe, unit)]
}

const toCaptionedPictures = (steps: Recipe['step']) =>
  steps.map(({ text, image }, i) => ({ educationCourseSummaryExtendId: i + 1, title: text, introduce: image }))

const convertStepsToHtml = (steps: Recipe['step']) => steps.map(({ text }) => `<p>${text}</p>`).join('')

/**
 * Returns the URLs of a lesson's video, in several qualities and on two video servers. Users who haven't bought the
 * course only get the URLs of the trial video, if there is one.
 */
function getVideoUrls(stepId: number, isBought: boolean, isTrial: boolean) {
  const on = (server: 1 | 2, name: string) => `/video${server}/${name}.webm?step=${stepId}`
  return {
    ...(isTrial && { trySeeUrl: on(1, 'standard'), trySeeUrl2: on(2, 'standard') }),
    ...(isBought && {
      hDVideoUrl: on(1, 'high'),
      hDVideoUrl2: on(2, 'high'),
      sDVideoUrl: on(1, 'standard'),
      sDVideoUrl2: on(2, 'standard'),
      // Every third lesson lacks the best quality.
      ...(stepId % 3 && { videoUrl: on(1, 'super'), videoUrl2: on(2, 'super') }),
    }),
  }
}

function createChapters(course: Course, recipe: Recipe, isBought: boolean) {
  const { courseId } = course
  let stepId = courseId * 100
  return Object.entries(lessonsByChapter).map(([title, lessons], group) => ({
    educationCourseStepClassifyId: courseId * 10 + group,
    title,
    step: lessons.map(({ words, pictures, ...lesson }, index): CourseStep => {
      stepId++
      return {
        ...lesson,
        educationCourseStepId: stepId,
        educationCourseId: courseId,
        educationCourseStepClassifyId: courseId * 10 + group,
        ...getVideoUrls(stepId, isBought, hasTrial(course) && group + index === 0),
        coverTitle: words && convertStepsToHtml(recipe.step.slice(...words)),
        recipe: pictures ? [] : createLessonRecipes(recipe, lesson.formulaType),
        recipeImageText: pictures && toCaptionedPictures(recipe.step.slice(...pictures)),
      }
    }),
  }))
}

function createCourseware({ courseId }: Course, recipe: Recipe): Courseware[] {
  const notes = { 怎么量模具: '量内壁，不量边。', 小贴士: recipe.tip }
  const summary = Object.entries(notes).map(([title, text], i) => ({
    educationCourseSummaryExtendId: courseId * 10 + i,
    title,
    introduce: `<p>${text}</p>`,
  }))
  return [
    { title: '完整配方', formulaType: QUANTITY, recipeImageText: toCaptionedPictures(recipe.step) },
    { title: '方形模具', formulaType: MOLD_SIZE, summary },
    { title: '口味变化', formulaType: FLAVOR },
  ].map((entry, i) => ({
    ...entry,
    educationCourseSummaryExtendClassifyId: courseId * 10 + i,
    recipe: createLessonRecipes(recipe, entry.formulaType),
  }))
}

function getLearningPageData(call: ApiCall): LearnData {
  const course = visitRequestedCourse(call)
  const { courseId, title, coverImage, price } = course
  if (!price && call.visitor && isLessonPasswordCorrect(call, course)) enroll(call, course)
  const isApply = isEnrolled(call, course)
  const [recipe] = sortBySimilarity(getPublishedRecipes(call), title)
  return {
    title,
    price,
    image: coverImage,
    originPrice: price && price + 30,
    courseClient: { isApply, ownerType: course.ownerType },
    isForbid: courseId % 2 ? 1 : 2,
    stepClassify: createChapters(course, recipe, isApply === 1),
    recipeCourseware: isApply && courseId % 5 ? createCourseware(course, recipe) : [],
    materialImage: isApply ? recipe.step.flatMap(({ image }) => (image ? { link: image } : [])) : [],
  }
}

export const learnHandlers: RequestHandlers = { 'GET /v2/education/getStartClass': getLearningPageData }
