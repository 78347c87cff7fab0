/** Browsers don't copy the files that users pick. */
export function deleteOldPickedFiles() {}
