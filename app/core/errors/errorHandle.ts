export function errorHandle(error: unknown, _kind = '') {
  console.error(error)
}
