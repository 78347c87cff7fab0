import type { FormPicture } from '@/components/ui/MultiImageInput'

/**
 * Returns the URLs of the uploaded pictures, newest first, as the form displays them. If a picture is being replaced,
 * its old URL is used until the new one is uploaded.
 */
export const getUploadedUrls = (pictures: readonly FormPicture[]) =>
  pictures.flatMap(({ url, replacedUrl }) => url || replacedUrl || []).reverse()

/** Converts picture URLs from the server to the pictures of a form, which are sorted oldest first. */
export const toFormPictures = (images: readonly string[]): FormPicture[] =>
  images.map((url, index) => ({ key: `${url}${index}`, url })).reverse()
