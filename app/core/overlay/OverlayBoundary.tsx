import { Component, type ReactNode } from 'react'
import { errorHandle } from '@/core/errors/errorHandle'

/** An overlay that cannot be drawn closes. The app below it goes on. */
export class OverlayBoundary extends Component<{ onError(): void; children: ReactNode }, { isBroken: boolean }> {
  override state = { isBroken: false }

  static getDerivedStateFromError() {
    return { isBroken: true }
  }

  override componentDidCatch(error: Error) {
    errorHandle(error)
    this.props.onError()
  }

  override render() {
    return this.state.isBroken ? null : this.props.children
  }
}
