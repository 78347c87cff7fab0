import type { OverlayProps } from '@/core/overlay/Dialog'
import { pictures } from '@/core/style/pictures'
import { PopupMenu } from './PopupMenu'
import type { DefinitionOption } from './videoSources'

interface LearnMoreMenuProps extends OverlayProps {
  onDefinition(): void
  onShare(): void
  onWechat(): void
}

export const LearnMoreMenu = ({ onDefinition, onShare, onWechat, _viewNode }: LearnMoreMenuProps) => (
  <PopupMenu
    rows={[
      { title: '换清晰度', icon: pictures.definitionIcon, onPress: onDefinition },
      { title: '分享课程', icon: pictures.shareIcon, onPress: onShare },
      { title: '去微信看', icon: pictures.naviWxShareIcon, onPress: onWechat },
    ]}
    _viewNode={_viewNode}
  />
)

interface DefinitionPickerProps extends OverlayProps {
  data: readonly DefinitionOption[]
  current?: DefinitionOption
  onChange(definition: string): void
}

export const DefinitionPicker = ({ data, current, onChange, _viewNode }: DefinitionPickerProps) => (
  <PopupMenu
    rows={data.map(({ key }) => ({ title: key, isChosen: key === current?.key, onPress: () => onChange(key) }))}
    _viewNode={_viewNode}
  />
)
