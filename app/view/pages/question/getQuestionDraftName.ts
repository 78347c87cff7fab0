/**
 * Returns the name under which a question is stored as a draft and sent. Each recipe and each step has its own draft.
 */
export const getQuestionDraftName = (recipeId?: string | null, stepId?: string | null) =>
  `question ${recipeId ?? ''} ${stepId ?? ''}`
