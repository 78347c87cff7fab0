/** The props of a view whose buttons leave the keyboard to the field in use, as they do on a phone anyway. */
export const keepsFocus: object = {}
