/** A file on this device, described as React Native's `FormData` expects it. */
export interface LocalFile {
  uri: string
  type: string
  name: string
}

/**
 * Resolves to the value to append to a `FormData`. On phones this is the description of the file: React Native reads
 * the content when the form is sent.
 */
export const toFormFile = async (file: LocalFile) => file as unknown as Blob
