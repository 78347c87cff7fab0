import { TouchableOpacity } from 'react-native'
import { pictures } from '@/core/style/pictures'
import { ErrorAction, ErrorMessage } from './ErrorMessage'
import { page } from './page'

interface ErrorPageProps {
  onReload(): void
  /** Hides the back button, for screens whose navigation bar already has one. */
  backHidden?: boolean
}

/** Shown in place of a screen that failed to load or render. */
export const ErrorPage = ({ onReload, backHidden }: ErrorPageProps) => (
  <ErrorMessage text="抱歉，页面无法访问">
    <TouchableOpacity onPress={onReload}>
      <ErrorAction icon={pictures.errorReloadIcon} label="刷新" />
    </TouchableOpacity>
    {!backHidden && (
      <TouchableOpacity onPress={() => page.back()}>
        <ErrorAction icon={pictures.errorBackIcon} label="返回" />
      </TouchableOpacity>
    )}
  </ErrorMessage>
)
