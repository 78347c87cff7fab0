/** Like `JSON.parse`, but returns undefined if the text is missing, empty or invalid. */
export function tryParseJson<T>(text: string | null | undefined): T | undefined {
  try {
    return JSON.parse(text || 'null') ?? undefined
  } catch {
    return undefined
  }
}
