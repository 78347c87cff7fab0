import { confirm } from './confirm'

/** Asks once before something is lost: "作品还没有发布，确定离开吗？" */
export const confirmLeaving = (name: string, leave: () => void, deed = '发布') =>
  confirm(`${name}还没有${deed}，确定离开吗？`, leave)

/** The same for changes of what stands already. */
export const confirmLosingChanges = (leave: () => void) => confirmLeaving('修改', leave, '保存')
