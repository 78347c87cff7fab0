/** The arguments of a request. A list or a record among them is a record of its own. */
export interface Fields {
  [name: string]: string | Fields
}

const newFields = (): Fields => Object.create(null)

/** Reads a query or a form, in which lists come as `name[0]=…` and records as `name[member]=…`, to any depth. */
export function readFields(text: string): Fields {
  const fields = newFields()
  for (const [name, value] of new URLSearchParams(text)) {
    const path = name.split(/[[\]]+/).filter(Boolean)
    const last = path.pop()
    if (last === undefined) continue
    let record = fields
    for (const part of path) {
      const held = record[part]
      const next = typeof held === 'object' ? held : newFields()
      record[part] = next
      record = next
    }
    record[last] = value
  }
  return fields
}
