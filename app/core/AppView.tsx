import { type AppProps, run } from './run'

/** Holds the payload of a notification that was opened before the root drew. */
export const launch: AppProps = {}

export const AppView = (props: AppProps) => run(launch.userInfo ? { ...props, ...launch } : props)
