import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { AccountBindingController } from './AccountBindingController'
import { BindCell } from './BindCell'
import { boundLogin, socialApps } from './socialApps'

export const AccountBindingView = Views.createClass<AccountBindingController>()({
  render() {
    const { clientData } = this.props
    return (
      <View>
        <NavBar title="Panquo" left={{ type: 'back' }} style={styles.bar} />
        {(['qq', 'wx'] as const).map((app) => (
          <BindCell
            key={app}
            title={socialApps[app].name}
            bindTitle={boundLogin(clientData, app) ? ' ' : undefined}
            onPress={() => this.action('toggle', app)}
          />
        ))}
      </View>
    )
  },
})

const styles = StyleSheet.create({ bar: { marginBottom: 14 } })
