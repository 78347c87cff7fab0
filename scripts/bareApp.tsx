import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { registerRootComponent } from 'expo'
import { Image } from 'expo-image'
import { Text } from 'react-native'

const Stack = createStackNavigator()
const Tabs = createBottomTabNavigator()

const Home = () => (
  <>
    <Text>首页</Text>
    <Image source="/cdn/logo" />
  </>
)
const Main = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="home" component={Home} />
  </Tabs.Navigator>
)

/** A minimal app with the same libraries as the real one. scripts/bench.ts compares their startup. */
registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="main" component={Main} />
    </Stack.Navigator>
  </NavigationContainer>
))
