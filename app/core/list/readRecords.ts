import { errorHandle } from '@/core/errors/errorHandle'

/** The answer with those records of its lists that pass. */
function pick(answer: unknown, passes: (record: unknown) => boolean): unknown {
  if (Array.isArray(answer)) return answer.filter(passes)
  if (typeof answer !== 'object' || answer === null) return answer
  return Object.fromEntries(Object.entries(answer).map(([name, member]) => [name, pick(member, passes)]))
}

/** Reads an answer with a list. A record that can't be read, such as one without its recipe, is left out. */
export function readRecords<Answer, Result>(answer: Answer, read: (answer: Answer) => Result) {
  try {
    return read(answer)
  } catch (error) {
    errorHandle(error, 'error')
    const readThose = (passes: (record: unknown) => boolean) => read(pick(answer, passes) as Answer)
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
