import { errorHandle } from '@/core/errors/errorHandle'

/** Returns the response data without the list items for which `passes` returns false. */
function filterRecords(answer: unknown, passes: (record: unknown) => boolean): unknown {
  if (Array.isArray(answer)) return answer.filter(passes)
  if (typeof answer !== 'object' || answer === null) return answer
  return Object.fromEntries(Object.entries(answer).map(([name, member]) => [name, filterRecords(member, passes)]))
}

/**
 * Converts response data with the function `read`. If that throws, leaves out the list items that can't be converted,
 * such as a post without its author. Throws if none is left.
 *
 * If `read` throws although there are no list items, returns undefined: instead of an empty list, the server may
 * send null, or leave out the list or the object around it.
 */
export function parseValidRecords<Answer, Result>(answer: Answer, read: (answer: Answer) => Result) {
  try {
    return read(answer)
  } catch (error) {
    let isEmpty = true
    filterRecords(answer, () => (isEmpty = false))
    if (isEmpty) return
    errorHandle(error, 'error')
    const readThose = (passes: (record: unknown) => boolean) => read(filterRecords(answer, passes) as Answer)
    let left = 0
    const result = readThose((record) => {
      try {
        readThose((other) => other === record)
        left++
        return true
      } catch {
        return false
      }
    })
    if (!left) throw error
    return result
  }
}
