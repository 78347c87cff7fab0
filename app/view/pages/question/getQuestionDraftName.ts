/**
 * Returns the name that identifies a new question, both for its draft and for `sendOnce`. There is a separate draft for
 * each recipe and each step that the user asks about.
 */
export const getQuestionDraftName = (recipeId?: string | null, stepId?: string | null) =>
  `question ${recipeId ?? ''} ${stepId ?? ''}`
