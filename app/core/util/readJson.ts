/** Reads what was stored as JSON; nothing when there is none, or when it cannot be read. */
export function readJson<T>(text: string | null | undefined): T | undefined {
  try {
    return JSON.parse(text || 'null') ?? undefined
  } catch {
    return undefined
  }
}
