import type { Area } from '../../area'
import { articleAnswers, createArticles } from './articles'
import { assistanceAnswers } from './assistance'
import { guideAnswers } from './guide'
import { createLessons } from './lessons'

export const guideArea: Area = {
  ids: [7001, 7999],
  contents: (state) => [...createArticles(state), ...createLessons(state)],
  answers: [guideAnswers, articleAnswers, assistanceAnswers],
}
