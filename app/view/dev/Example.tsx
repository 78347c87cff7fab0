import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/core/style/Text'

/** An example of a UI component on the page `/dev`. */
export const Example = ({ label, children }: { label: string; children: ReactNode }) => (
  <View>
    <Text style={{ paddingHorizontal: 15, paddingTop: 16, paddingBottom: 6, fontSize: 11, color: '#8d8d8d' }}>
      {label}
    </Text>
    {children}
  </View>
)
