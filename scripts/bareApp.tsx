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

/** The least that an app of our libraries can be: what the benchmark compares ours with. */
registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="main" component={Main} />
    </Stack.Navigator>
  </NavigationContainer>
))
