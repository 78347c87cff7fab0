import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import type { AccountBindingController } from './AccountBindingController'
import { BindCell } from './BindCell'
import { findBoundLogin, socialApps } from './socialApps'

export function AccountBindingView({ clientData, action }: PageProps<AccountBindingController>) {
  return (
    <View>
      <NavBar title="Panquo" left={{ type: 'back' }} style={styles.bar} />
      {(['qq', 'wx'] as const).map((app) => (
        <BindCell
          key={app}
          title={socialApps[app].name}
          bindTitle={findBoundLogin(clientData, app) ? ' ' : undefined}
          onPress={() => action('toggle', app)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ bar: { marginBottom: 14 } })
