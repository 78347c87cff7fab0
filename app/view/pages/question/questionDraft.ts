/** Names what the user is about to ask: on baking, on a recipe, or on one of its steps. */
export const questionDraft = (recipeId?: string | null, stepId?: string | null) =>
  `question ${recipeId ?? ''} ${stepId ?? ''}`
