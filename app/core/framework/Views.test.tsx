import { render, screen, userEvent } from '@testing-library/react-native'
import { Text } from '@/core/style/Text'
import { ControllerContext, Views } from './Views'

test('binds the methods of a class component created with Views.createClass', async () => {
  const controller = { render: () => ({ title: '曲奇' }), like: jest.fn() }
  const View = Views.createClass<typeof controller>()({
    getInitialState: () => ({ likes: 0 }),
    like() {
      this.setState(({ likes }) => ({ likes: likes + 1 }))
      this.action('like')
    },
    render() {
      return <Text onPress={this.like}>{`${this.props.title} ${this.state.likes}`}</Text>
    },
  })
  render(
    <ControllerContext.Provider value={controller}>
      <View title="曲奇" />
    </ControllerContext.Provider>,
  )
  await userEvent.press(screen.getByText('曲奇 0'))
  expect(screen.getByText('曲奇 1')).toBeTruthy()
  expect(controller.like).toHaveBeenCalledTimes(1)
})
