import { SectionList, StyleSheet, TouchableOpacity, View } from 'react-native'
import { LoadingOrError } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useAreaCodes } from './useAreaCodes'

interface AreaCodePickerProps extends OverlayProps {
  onChange(areaCode: string): void
}

/** A full-screen overlay where the user picks a country calling code such as "+86". */
export function AreaCodePicker({ onChange, _viewNode }: AreaCodePickerProps) {
  const { sections, loading } = useAreaCodes()
  const close = () => page.hideView(_viewNode)
  const pick = (areaCode: string) => {
    onChange(areaCode)
    close()
  }
  return (
    <View style={styles.page}>
      <NavBar title="选择国家／地区" left={{ type: 'back', onPress: close }} />
      <SectionList
        sections={sections}
        stickySectionHeadersEnabled
        removeClippedSubviews
        ListEmptyComponent={<LoadingOrError {...loading} />}
        // The area code is no unique key: several countries share one.
        keyExtractor={({ areaNameCN }) => areaNameCN}
        renderSectionHeader={({ section }) => (
          <View style={styles.header}>
            <Text style={styles.letter}>{section.firstLetter === 'commonlyUsed' ? '常用' : section.firstLetter}</Text>
          </View>
        )}
        renderItem={({ item }) => (
          <TouchableOpacity style={styles.row} onPress={() => pick(item.areaCode)}>
            <Text style={styles.name}>{item.areaNameCN}</Text>
            <Text style={styles.code}>{item.areaCode}</Text>
          </TouchableOpacity>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, marginBottom: common.bottomSpace, backgroundColor: '#fff' },
  header: {
    height: rpx(88),
    paddingHorizontal: rpx(30),
    justifyContent: 'center',
    backgroundColor: common.color.backgroundColor,
  },
  letter: { fontSize: rpx(30), color: common.color.lightgrayFontColor },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: rpx(80),
    marginHorizontal: rpx(30),
    borderBottomWidth: rpx(1),
    borderBottomColor: colors.grayB,
  },
  name: { fontSize: rpx(26), color: colors.black31 },
  code: { fontSize: rpx(26), color: common.color.lightgrayFontColor },
})
