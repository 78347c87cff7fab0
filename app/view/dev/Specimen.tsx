import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/core/style/Text'

/** One control in one state, with a word on what it shows. */
export const Specimen = ({ label, children }: { label: string; children: ReactNode }) => (
  <View>
    <Text style={{ paddingHorizontal: 15, paddingTop: 16, paddingBottom: 6, fontSize: 11, color: '#8d8d8d' }}>
      {label}
    </Text>
    {children}
  </View>
)
