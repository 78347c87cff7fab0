import { ScrollView } from 'react-native'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { LoadingView } from '@/core/dialog/LoadingView'
import { Views } from '@/core/framework/Views'
import { Text } from '@/core/style/Text'
import type { RecipeDetailController } from '../RecipeDetailController'

export const RecipeDetailView = Views.createClass<RecipeDetailController>()({
  render() {
    const { recipeData } = this.props
    if (!recipeData.get('clientId')) return <LoadingView />
    return (
      <ScrollView>
        <SectionTitle title={recipeData.get('coverTitle')} />
        {recipeData.get('material').map((material) => (
          <Text key={material.get('key')}>
            {material.get('name')} {material.get('weight')}
          </Text>
        ))}
      </ScrollView>
    )
  },
})
