/** Questions about different recipes, or about different steps of a recipe, have separate drafts. */
export const getQuestionDraftName = (recipeId?: string | null, stepId?: string | null) =>
  `question ${recipeId ?? ''} ${stepId ?? ''}`

/** Name of the draft of a question's description. */
export const getDescriptionDraftName = (questionDraftName: string) => `${questionDraftName} description`
