import { DomUtils, parseDocument } from 'htmlparser2'
import type { AnswerRecord, QuestionRecord } from '@/view/pages/question/questionTypes'
import type { RecipeQuestionItem } from '@/view/shared/RecipeAnswers'
import { type Answers, type Call, Refusal } from '../../call'
import { type Answer, kinds, type Question } from '../../records'
import { contentAt, contentOfKindAt, contentsOf, ownContentAt } from '../../shared/lookup'
import { newPost } from '../../shared/post'
import { contentRow, visitorState } from '../../shared/rows'

const answersTo = (call: Call, questionId: number) =>
  contentsOf(call, kinds.answer).filter((answer) => answer.questionId === questionId)

const byLikes = (a: Answer, b: Answer) => b.likeNum - a.likeNum

const noShareTexts = { shareTitle: '', shareDescription: '', shareImage: '' }

const questionRecord = (call: Call, question: Question): QuestionRecord => ({
  ...contentRow(call, question),
  ...noShareTexts,
  title: question.title,
  description: question.description,
  image: question.image,
})

const answerRecord = (call: Call, answer: Answer): AnswerRecord => ({
  ...contentRow(call, answer),
  ...noShareTexts,
  title: answer.title,
  description: answer.description,
  image: answer.image,
  questionContentId: answer.questionId,
})

/** What the form of a question or an answer holds. */
function readWriting(call: Call) {
  const description = call.text('description')
  const document = parseDocument(description)
  const pictures = DomUtils.getElementsByTagName('img', document).map(({ attribs }) => attribs.src)
  return { description, summary: DomUtils.textContent(document).trim(), images: pictures.length ? pictures : undefined }
}

function addQuestion(call: Call) {
  const title = call.text('title').trim()
  if (!title) throw new Refusal('请输入问题')
  const { description, ...writing } = readWriting(call)
  const question: Question = {
    ...newPost(call, { title, ...writing }),
    type: kinds.question,
    description,
    recipeId: call.number('recipeContentId') || undefined,
    stepId: call.number('contentRecipeStepId') || undefined,
  }
  call.state.contents.set(question.contentId, question)
}

function addAnswer(call: Call) {
  const { contentId: questionId, title } = contentOfKindAt(call, kinds.question)
  const { description, ...writing } = readWriting(call)
  if (!description.trim()) throw new Refusal('请输入回答')
  const answer: Answer = { ...newPost(call, { title, ...writing }), type: kinds.answer, description, questionId }
  call.state.contents.set(answer.contentId, answer)
}

function changeAnswer(call: Call) {
  const { description, summary } = readWriting(call)
  if (!description.trim()) throw new Refusal('请输入回答')
  Object.assign(ownContentAt(call, kinds.answer), { description, summary })
}

/** The questions about a recipe or one of its steps, each with its best answer, if there is one. */
function recipeQuestions(call: Call) {
  const recipeId = call.number('recipeContentId')
  const stepId = call.number('contentRecipeStepId')
  const questions = contentsOf(call, kinds.question).filter(
    (question) => question.recipeId === recipeId && (!stepId || question.stepId === stepId),
  )
  return call.page(questions, (question): RecipeQuestionItem => {
    const [answer] = answersTo(call, question.contentId).sort(byLikes)
    return {
      question: contentRow(call, question),
      answer: answer ? contentRow(call, answer) : {},
      answerVisit: answer ? visitorState(call, answer) : {},
    }
  }).data
}

const rows = (call: Call, contents: (Question | Answer)[]) => ({
  content: call.page(contents, (content) => contentRow(call, content)),
})

export const questionAnswers: Answers = {
  'GET /question/getUnAnswer': (call) =>
    rows(
      call,
      contentsOf(call, kinds.question).filter(({ contentId }) => !answersTo(call, contentId).length),
    ),
  'GET /question/getNew': (call) => rows(call, contentsOf(call, kinds.question)),
  'GET /question/getHot': (call) => rows(call, contentsOf(call, kinds.answer).sort(byLikes)),

  'GET /question/getQuestion': (call) => {
    const question = contentOfKindAt(call, kinds.question)
    question.visitNum++
    return { content: questionRecord(call, question) }
  },
  'GET /question/getAnswers': (call) => {
    const answers = answersTo(call, contentAt(call).contentId).sort(byLikes)
    return { content: { answer: call.page(answers, (answer) => answerRecord(call, answer)) } }
  },
  'GET /question/getAnswer': (call) => ({ content: answerRecord(call, contentOfKindAt(call, kinds.answer)) }),

  'POST /question/addQuestion': addQuestion,
  'POST /question/addAnswer': addAnswer,
  'POST /question/modAnswer': changeAnswer,
  'GET /search/getRecipeMoreQuestion': recipeQuestions,
}
