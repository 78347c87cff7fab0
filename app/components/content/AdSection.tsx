import { StyleSheet } from 'react-native'
import { SectionBox } from '@/components/ui/SectionBox'
import { rpx } from '@/core/style/rpx'
import { AdSlot, type AdSlotProps } from './AdSlot'

export const AdSection = ({ data }: Partial<Pick<AdSlotProps, 'data'>>) =>
  data && (
    <SectionBox>
      <AdSlot data={data} width={rpx(690)} style={styles.ad} />
    </SectionBox>
  )

const styles = StyleSheet.create({ ad: { marginTop: rpx(30), alignSelf: 'center' } })
