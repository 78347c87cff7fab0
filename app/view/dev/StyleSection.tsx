import { StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { Badge } from '@/core/style/Badge'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { Example } from './Example'

export const StyleSection = () => (
  <>
    <Example label="Badge">
      <View style={styles.grid}>
        {[7, 99, 100].map((number) => (
          <View key={number} style={styles.cell}>
            <SignedImage source={images.navigation.message} style={styles.icon} />
            <Badge number={number} />
          </View>
        ))}
        <View>
          <SignedImage source={images.navigation.message} style={styles.icon} />
          <Badge number={1} numberHidden />
        </View>
      </View>
    </Example>
    <Example label="common.color">
      <Palette table={common.color} />
    </Example>
    <Example label="colors">
      <Palette table={colors} />
    </Example>
    {Object.entries(images).map(([group, icons]) => (
      <Example key={group} label={`images.${group}`}>
        <IconGrid table={icons} />
      </Example>
    ))}
    <Example label="pictures">
      <IconGrid table={pictures} />
    </Example>
  </>
)

const Palette = ({ table }: { table: Record<string, string> }) => (
  <View style={styles.grid}>
    {Object.entries(table).map(([name, backgroundColor]) => (
      <View key={name} style={styles.cell}>
        <View style={[styles.colour, { backgroundColor }]} />
        <Text style={styles.name}>{name}</Text>
      </View>
    ))}
  </View>
)

const IconGrid = ({ table }: { table: Record<string, number> }) => (
  <View style={styles.grid}>
    {Object.entries(table).map(([name, source]) => (
      <View key={name} style={styles.cell}>
        <SignedImage source={source} style={styles.icon} contentFit="contain" />
        <Text style={styles.name}>{name}</Text>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: 15 },
  cell: { width: 64 },
  colour: { height: 28, borderRadius: 4, ...common.shadowStyle },
  icon: { width: 27, height: 27 },
  name: { fontSize: 9, color: '#8d8d8d' },
})
