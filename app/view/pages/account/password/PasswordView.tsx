import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { FormButton } from '../form/FormButton'
import { FormTextInput } from '../form/FormTextInput'
import type { PasswordController } from './PasswordController'

export function PasswordView({ action }: PageProps<PasswordController>) {
  const [isPasswordVisible, setPasswordVisible] = useState(false)
  const [finish, isFinishing] = useOneAtATime(() => action('finish'))
  return (
    <View style={styles.page}>
      <NavBar title="设置密码" left={{ type: 'back' }} />
      <View style={styles.form}>
        <FormTextInput
          autoFocus
          secureTextEntry={!isPasswordVisible}
          autoCapitalize="none"
          returnKeyType="done"
          placeholder="设置一个密码，最少6位"
          onChangeText={(text) => action('fetchPassword', text)}
          onSubmitEditing={finish}
        />
        <TouchableOpacity style={styles.toggle} onPress={() => setPasswordVisible(!isPasswordVisible)}>
          <View style={styles.box}>
            {isPasswordVisible && <SignedImage source={images.register.right} style={styles.check} />}
          </View>
          <Text style={styles.label}>显示密码</Text>
        </TouchableOpacity>
        <FormButton title="完成" isWaiting={isFinishing} onPress={finish} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  form: { margin: 15 },
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', paddingVertical: 15 },
  box: {
    width: 12.5,
    height: 12.5,
    marginRight: 6,
    borderWidth: 0.5,
    borderColor: common.color.grayTabbarColor,
  },
  check: { width: '100%', height: '100%', tintColor: common.color.themeColor },
  label: { fontSize: 12, color: common.color.grayFontColor },
})
