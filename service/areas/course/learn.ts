import type { CourseStep, Courseware, LearnData } from '@/view/pages/learn/learnTypes'
import type { CourseRecipe } from '@/view/pages/learn/materials/courseRecipe'
import type { Answers, Call } from '../../call'
import type { Course, Recipe } from '../../records'
import { enrol, hasTrial, isEnrolled, openCourse } from '../../shared/courses'
import { publishedRecipes, related } from '../../shared/lookup'
import { knowsPassword } from '../live/lessons'

/** What learners can change of the amounts: nothing, the quantity, the flavour, the size of the mould. */
const [FIXED, QUANTITY, FLAVOUR, MOULD] = [1, 2, 3, 4]

interface Lesson {
  title: string
  formulaType: number
  /** Which steps of the recipe it explains: in words, or with their pictures. */
  words?: [from: number, to?: number]
  pictures?: [from: number, to?: number]
}

/** Each course teaches one recipe, in this order. */
const outline: Record<string, Lesson[]> = {
  准备: [
    { title: '认识材料', formulaType: FIXED },
    { title: '份量与称量', formulaType: QUANTITY, words: [0, 1] },
  ],
  制作: [
    { title: '混合', formulaType: FIXED, words: [0, 2] },
    { title: '看懂每个阶段的状态', formulaType: FIXED, pictures: [1, -1] },
    { title: '入模', formulaType: MOULD, words: [-2] },
    { title: '出炉之后', formulaType: FIXED, words: [-1] },
  ],
  进阶: [{ title: '口味变化', formulaType: FLAVOUR }],
}

const flavours = ['原味', '抹茶', '可可', '伯爵红茶', '海盐焦糖', '蔓越莓']

function courseRecipe({ contentId, material, quantity }: Recipe, unit: string, flavour = 0): CourseRecipe {
  const educationCourseRecipeId = contentId * 10 + flavour
  const rows = [{ name: '所需材料' }, ...material.map(({ name, weight }) => ({ name, weight }))]
  if (flavour) rows.push({ name: `${flavours[flavour]}粉`, weight: '8g' })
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

function recipesOf(recipe: Recipe, formulaType: number) {
  if (formulaType === FLAVOUR) return flavours.map((name, flavour) => courseRecipe(recipe, name, flavour))
  const unit = { [QUANTITY]: '份量', [MOULD]: '方形模具' }[formulaType] ?? ''
  return [courseRecipe(recipe, unit)]
}

const toPictures = (steps: Recipe['step']) =>
  steps.map(({ text, image }, i) => ({ educationCourseSummaryExtendId: i + 1, title: text, introduce: image }))

const toHtml = (steps: Recipe['step']) => steps.map(({ text }) => `<p>${text}</p>`).join('')

/** The whole video is for buyers, and everybody may see the first step of some courses. */
function videosOf(stepId: number, isBought: boolean, isTrial: boolean) {
  const on = (server: 1 | 2, name: string) => `/video${server}/${name}.webm?step=${stepId}`
  return {
    ...(isTrial && { trySeeUrl: on(1, 'standard'), trySeeUrl2: on(2, 'standard') }),
    ...(isBought && {
      hDVideoUrl: on(1, 'high'),
      hDVideoUrl2: on(2, 'high'),
      sDVideoUrl: on(1, 'standard'),
      sDVideoUrl2: on(2, 'standard'),
      // Some steps lack the best definition.
      ...(stepId % 3 && { videoUrl: on(1, 'super'), videoUrl2: on(2, 'super') }),
    }),
  }
}

function stepsOf(course: Course, recipe: Recipe, isBought: boolean) {
  const { courseId } = course
  let stepId = courseId * 100
  return Object.entries(outline).map(([title, lessons], group) => ({
    educationCourseStepClassifyId: courseId * 10 + group,
    title,
    step: lessons.map(({ words, pictures, ...lesson }, index): CourseStep => {
      stepId++
      return {
        ...lesson,
        educationCourseStepId: stepId,
        educationCourseId: courseId,
        educationCourseStepClassifyId: courseId * 10 + group,
        ...videosOf(stepId, isBought, hasTrial(course) && group + index === 0),
        coverTitle: words && toHtml(recipe.step.slice(...words)),
        recipe: pictures ? [] : recipesOf(recipe, lesson.formulaType),
        recipeImageText: pictures && toPictures(recipe.step.slice(...pictures)),
      }
    }),
  }))
}

function coursewareOf({ courseId }: Course, recipe: Recipe): Courseware[] {
  const notes = { 怎么量模具: '量内壁，不量边。', 小贴士: recipe.tip }
  const summary = Object.entries(notes).map(([title, text], i) => ({
    educationCourseSummaryExtendId: courseId * 10 + i,
    title,
    introduce: `<p>${text}</p>`,
  }))
  return [
    { title: '完整配方', formulaType: QUANTITY, recipeImageText: toPictures(recipe.step) },
    { title: '方形模具', formulaType: MOULD, summary },
    { title: '口味变化', formulaType: FLAVOUR },
  ].map((entry, i) => ({
    ...entry,
    educationCourseSummaryExtendClassifyId: courseId * 10 + i,
    recipe: recipesOf(recipe, entry.formulaType),
  }))
}

function startClass(call: Call): LearnData {
  const course = openCourse(call)
  const { courseId, title, coverImage, price } = course
  if (!price && call.visitor && knowsPassword(call, course)) enrol(call, course)
  const isApply = isEnrolled(call, course)
  const [recipe] = related(publishedRecipes(call), title)
  return {
    title,
    price,
    image: coverImage,
    originPrice: price && price + 30,
    courseClient: { isApply, ownerType: course.ownerType },
    isForbid: courseId % 2 ? 1 : 2,
    stepClassify: stepsOf(course, recipe, isApply === 1),
    recipeCourseware: isApply && courseId % 5 ? coursewareOf(course, recipe) : [],
    materialImage: isApply ? recipe.step.flatMap(({ image }) => (image ? { link: image } : [])) : [],
  }
}

export const learnAnswers: Answers = { 'GET /v2/education/getStartClass': startClass }
