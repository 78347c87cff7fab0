/**
 * Returns the name under which the user's unsent question is stored. Questions about different recipes, or about
 * different steps of a recipe, are stored separately.
 */
export const getQuestionDraftName = (recipeId?: string | null, stepId?: string | null) =>
  `question ${recipeId ?? ''} ${stepId ?? ''}`
