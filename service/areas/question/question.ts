import { DomUtils, parseDocument } from 'htmlparser2'
import type { AnswerRecord, QuestionRecord } from '@/view/pages/question/questionTypes'
import type { RecipeQuestionItem } from '@/view/shared/RecipeAnswers'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { type Answer, contentTypes, type Question } from '../../records'
import { createContentFields } from '../../shared/contentFields'
import {
  getContents,
  getRequestedContent,
  getRequestedContentOfType,
  getRequestedOwnContent,
} from '../../shared/lookup'
import { getUserReactions, toContentRow } from '../../shared/rows'

const getAnswers = (call: ApiCall, questionId: number) =>
  getContents(call, contentTypes.answer).filter((answer) => answer.questionId === questionId)

const compareByLikes = (a: Answer, b: Answer) => b.likeNum - a.likeNum

const emptyShareTexts = { shareTitle: '', shareDescription: '', shareImage: '' }

const toQuestionRecord = (call: ApiCall, question: Question): QuestionRecord => ({
  ...toContentRow(call, question),
  ...emptyShareTexts,
  title: question.title,
  description: question.description,
  image: question.image,
})

const toAnswerRecord = (call: ApiCall, answer: Answer): AnswerRecord => ({
  ...toContentRow(call, answer),
  ...emptyShareTexts,
  title: answer.title,
  description: answer.description,
  image: answer.image,
  questionContentId: answer.questionId,
})

/** Returns the text of the question or answer in the request: its HTML, and the plain text and images in this HTML. */
function getFormFields(call: ApiCall) {
  const description = call.text('description')
  const document = parseDocument(description)
  const pictures = DomUtils.getElementsByTagName('img', document).map(({ attribs }) => attribs.src)
  return { description, summary: DomUtils.textContent(document).trim(), images: pictures.length ? pictures : undefined }
}

function addQuestion(call: ApiCall) {
  const title = call.text('title').trim()
  if (!title) throw new RequestError('请输入问题')
  const { description, ...textFields } = getFormFields(call)
  const question: Question = {
    ...createContentFields(call, { title, ...textFields }),
    type: contentTypes.question,
    description,
    recipeId: call.number('recipeContentId') || undefined,
    stepId: call.number('contentRecipeStepId') || undefined,
  }
  call.state.contents.set(question.contentId, question)
}

function addAnswer(call: ApiCall) {
  const { contentId: questionId, title } = getRequestedContentOfType(call, contentTypes.question)
  const { description, ...textFields } = getFormFields(call)
  if (!description.trim()) throw new RequestError('请输入回答')
  const answer: Answer = {
    ...createContentFields(call, { title, ...textFields }),
    type: contentTypes.answer,
    description,
    questionId,
  }
  call.state.contents.set(answer.contentId, answer)
}

function changeAnswer(call: ApiCall) {
  const { description, summary } = getFormFields(call)
  if (!description.trim()) throw new RequestError('请输入回答')
  Object.assign(getRequestedOwnContent(call, contentTypes.answer), { description, summary })
}

function getRecipeQuestions(call: ApiCall) {
  const recipeId = call.number('recipeContentId')
  const stepId = call.number('contentRecipeStepId')
  const questions = getContents(call, contentTypes.question).filter(
    (question) => question.recipeId === recipeId && (!stepId || question.stepId === stepId),
  )
  return call.paginate(questions, (question): RecipeQuestionItem => {
    const [answer] = getAnswers(call, question.contentId).sort(compareByLikes)
    return {
      question: toContentRow(call, question),
      answer: answer ? toContentRow(call, answer) : {},
      answerVisit: answer ? getUserReactions(call, answer) : {},
    }
  }).data
}

const paginateRows = (call: ApiCall, contents: (Question | Answer)[]) => ({
  content: call.paginate(contents, (content) => toContentRow(call, content)),
})

export const questionHandlers: RequestHandlers = {
  'GET /question/getUnAnswer': (call) =>
    paginateRows(
      call,
      getContents(call, contentTypes.question).filter(({ contentId }) => !getAnswers(call, contentId).length),
    ),
  'GET /question/getNew': (call) => paginateRows(call, getContents(call, contentTypes.question)),
  'GET /question/getHot': (call) => paginateRows(call, getContents(call, contentTypes.answer).sort(compareByLikes)),

  'GET /question/getQuestion': (call) => {
    const question = getRequestedContentOfType(call, contentTypes.question)
    question.visitNum++
    return { content: toQuestionRecord(call, question) }
  },
  'GET /question/getAnswers': (call) => {
    const answers = getAnswers(call, getRequestedContent(call).contentId).sort(compareByLikes)
    return { content: { answer: call.paginate(answers, (answer) => toAnswerRecord(call, answer)) } }
  },
  'GET /question/getAnswer': (call) => ({
    content: toAnswerRecord(call, getRequestedContentOfType(call, contentTypes.answer)),
  }),

  'POST /question/addQuestion': addQuestion,
  'POST /question/addAnswer': addAnswer,
  'POST /question/modAnswer': changeAnswer,
  'GET /search/getRecipeMoreQuestion': getRecipeQuestions,
}
