import { StyleSheet, View } from 'react-native'
import { LoadingPage } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import type { AccountBindingController } from './AccountBindingController'
import { BindCell } from './BindCell'
import { boundLogin, socialApps } from './socialApps'

const TITLE = 'Panquo'

export const AccountBindingView = Views.createClass<AccountBindingController>()({
  render() {
    const { clientData, isKnown, loading } = this.props
    if (!isKnown) return <LoadingPage title={TITLE} {...loading} />
    return (
      <View>
        <NavBar title={TITLE} left={{ type: 'back' }} style={styles.bar} />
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
