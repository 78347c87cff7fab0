const encodePairs = (name: string, value: unknown): string => {
  if (value === undefined) return ''
  if (value === null || typeof value !== 'object') return `${name}=${encodeURIComponent(String(value))}&`
  return Object.entries(value)
    .map(([key, member]) => encodePairs(`${name}[${key}]`, member))
    .join('')
}

/**
 * Encodes parameters for a query or a form body. Nested values become `name[key]=value`. Each pair ends with "&", so
 * that another one can be appended.
 */
export const buildParam = (params: object) =>
  Object.entries(params)
    .map(([name, value]) => encodePairs(name, value))
    .join('')
