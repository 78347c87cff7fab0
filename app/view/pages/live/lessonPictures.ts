import type { FormPicture } from '@/components/ui/MultiImageInput'

/**
 * Returns the URLs of a form's uploaded pictures in the order that the server expects: newest first. A form has the
 * oldest first. If a picture is being replaced, its old URL is used until the new picture is uploaded.
 */
export const getUploadedUrls = (pictures: readonly FormPicture[]) =>
  pictures.flatMap(({ url, replacedUrl }) => url || replacedUrl || []).reverse()

/** Converts picture URLs from the server, newest first, to the pictures of a form, oldest first. */
export const toFormPictures = (images: readonly string[]): FormPicture[] =>
  images.map((url, index) => ({ key: `${url}${index}`, url })).reverse()
