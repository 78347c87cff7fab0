import type { LocalFile } from './formFile'

/**
 * Resolves to the value to append to a `FormData`: browsers need the file's content. The name is encoded here, because
 * phones encode it when they send the form, and browsers don't.
 */
export async function toFormFile({ uri, type, name }: LocalFile): Promise<Blob> {
  const content = await (await fetch(uri)).blob()
  return new File([content], encodeURIComponent(name), { type })
}
