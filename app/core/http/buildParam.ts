const pairs = (name: string, value: unknown): string => {
  if (value === undefined) return ''
  if (value === null || typeof value !== 'object') return `${name}=${encodeURIComponent(String(value))}&`
  return Object.entries(value)
    .map(([key, member]) => pairs(`${name}[${key}]`, member))
    .join('')
}

/** The form encoding of requests. Every pair ends with "&", so that another can follow. */
export const buildParam = (params: object) =>
  Object.entries(params)
    .map(([name, value]) => pairs(name, value))
    .join('')
