import { createPageMapper } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import type { RowKey } from '@/core/list/PageHelper'
import { SelectableList } from '@/core/list/SelectableList'
import { withLoading } from '@/core/page/loading'
import { message } from '@/core/util/message'
import type { MessageKind } from '../remind/MessageIcon'
import type { Letter } from './LetterCell'

interface LetterRow {
  letterId: number
  /** Type of the message, one of the keys of `TITLE_AND_ICON_BY_TYPE`. */
  triggerType: number
  title: string
  message: string
  /** E.g. "2024-03-05 20:00:00". */
  postTime: string
  isRead: number
  link: string
}

const READ_STATE = 2

const TITLE_AND_ICON_BY_TYPE: Record<number, [title: string, icon: MessageKind]> = {
  1: ['通知消息', 'letter'],
  2: ['推送消息', 'push'],
  3: ['官方公告', 'letter'],
  4: ['活动消息', 'activity'],
  5: ['中奖消息', 'activity'],
  6: ['小编回复了你的意见反馈', 'feedback'],
}

function toLetter({ letterId, triggerType, title, postTime, isRead, ...row }: LetterRow): Letter {
  const [defaultTitle, icon] = TITLE_AND_ICON_BY_TYPE[triggerType] ?? ['消息', 'letter']
  return {
    ...row,
    key: letterId,
    icon,
    title: title || defaultTitle,
    createTime: postTime,
    isRead: isRead === READ_STATE,
  }
}

/** The official messages that the user has received. */
export const letterModel = Models.createClass({
  list: declareField<SelectableList<Letter>>(),

  initialize() {
    this.list = new SelectableList(this, '/letter/getAll', createPageMapper(toLetter))
  },

  get() {
    return this.list.get()
  },
  getEditState() {
    return this.list.isEdited
  },
  fetch() {
    return this.list.fetch()
  },

  changeEditState() {
    this.list.changeEditState()
    this.change()
  },
  select(key: RowKey) {
    this.list.select(key)
    this.change()
  },

  async delete() {
    const letterIds = this.list.selected.map((letter) => letter.get('key')).toArray()
    if (!letterIds.length) return message('请选择要删除的信息')
    if (await withLoading(sendToServer('/letter/delBatch', { letterIds }))) {
      message('消息删除成功')
      this.list.removeSelected()
    }
    await this.fetch()
  },

  async clear() {
    if (!(await withLoading(sendToServer.get('/letter/clear')))) return
    this.list.removeAll(() => true)
    await this.fetch()
  },
})
export type letterModel = InstanceType<typeof letterModel>
