import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'

export function mount(name: string, Root: ComponentType) {
  AppRegistry.registerComponent(name, () => Root)
}
