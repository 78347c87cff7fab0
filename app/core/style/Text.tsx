import { Text as NativeText, type TextProps } from 'react-native'

/** Text that ignores the phone's font-size setting. */
export const Text = (props: TextProps) => <NativeText allowFontScaling={false} {...props} />
