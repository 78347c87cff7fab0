import { type AppProps, page } from './page/page'

/** The payload of a notification that was opened before the root drew. */
export const launch: AppProps = {}

export const AppView = (props: AppProps) => page.run(launch.userInfo ? { ...props, ...launch } : props)
