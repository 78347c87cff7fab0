import type { LocalFile } from './formFile'

/** A browser's form holds the file itself, and its name as it is: a phone encodes it. */
export async function formFile({ uri, type, name }: LocalFile): Promise<Blob> {
  const content = await (await fetch(uri)).blob()
  return new File([content], encodeURIComponent(name), { type })
}
