import type { Content } from '../records'

export const createContents = () => new Map<number, Content>()
