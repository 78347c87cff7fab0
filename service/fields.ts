/** The fields of a request. A list is an object with the keys "0", "1", and so on. */
export interface RequestFields {
  [name: string]: string | RequestFields
}

const createEmptyFields = (): RequestFields => Object.create(null)

/** Parses a query string or form body. Lists are sent as `name[0]=…` and objects as `name[key]=…`, with any nesting. */
export function parseFields(text: string): RequestFields {
  const fields = createEmptyFields()
  for (const [name, value] of new URLSearchParams(text)) {
    const path = name.split(/[[\]]+/).filter(Boolean)
    const last = path.pop()
    if (last === undefined) continue
    let record = fields
    for (const part of path) {
      const existing = record[part]
      const next = typeof existing === 'object' ? existing : createEmptyFields()
      record[part] = next
      record = next
    }
    record[last] = value
  }
  return fields
}
