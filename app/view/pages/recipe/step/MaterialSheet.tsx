import { StatusBar, StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { MaterialCountInput } from '../MaterialCountInput'
import { MaterialRow } from '../MaterialRow'
import type { Recipe } from '../recipe'

interface MaterialSheetProps {
  recipe: Recipe
  changeQuantity(quantity: string): Promise<unknown>
  onClose(): void
}

export const MaterialSheet = ({ recipe, changeQuantity, onClose }: MaterialSheetProps) => (
  <View style={styles.sheet}>
    <StatusBar barStyle="dark-content" />
    <NavBar right={{ source: images.new.x, title: '关闭', onPress: onClose }} />
    <PageScrollView contentContainerStyle={styles.content}>
      <SectionTitle title="食材用料" />
      {recipe.get('quantity') ? (
        <MaterialCountInput
          quantity={recipe.get('quantity')}
          unit={recipe.get('unit')}
          changeQuantity={changeQuantity}
          style={styles.servings}
        />
      ) : null}
      {recipe.get('material').map((material) => (
        <MaterialRow key={material.get('key')} name={material.get('name')} weight={material.get('weight')} />
      ))}
    </PageScrollView>
  </View>
)

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: rpx(40) },
  servings: { marginTop: rpx(30), marginBottom: rpx(10), marginHorizontal: rpx(30) },
})
