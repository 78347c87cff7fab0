import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddressForm } from '@/components/ui/AddressForm'
import { ImageInput } from '@/components/ui/ImageInput'
import { NavBar } from '@/components/ui/NavBar'
import { ScrollPage } from '@/components/ui/ScrollPage'
import { AlertView } from '@/core/dialog/AlertView'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { message } from '@/core/util/message'
import type { AccountProfileController } from './AccountProfileController'
import { ProfileRow } from './ProfileRow'
import { ProfileTextDialog } from './ProfileTextDialog'

const genders = ['保密', '男', '女']
const SHORTEST_NAME = 4

/** The texts of the profile, and how their dialog presents them. */
const texts = {
  name: { title: '设置昵称', tip: '昵称应为4-16个字符，不与其她用户重复', maxLength: 16 },
  sign: { title: '个性签名', multiline: true },
  mail: { title: '设置邮箱' },
}
type TextField = keyof typeof texts

export function ProfileView({ clientData: client, address, action }: PageProps<AccountProfileController>) {
  /** What lies over the page. */
  const [panel, setPanel] = useState<TextField | 'address'>()
  const open = (next: TextField | 'address') => () => setPanel(next)
  // A save that ends late closes its own panel only.
  const close = () => setPanel((current) => (current === panel ? undefined : current))
  const [receiver, phone, street] = [address.get('receiver'), address.get('phone'), address.get('address')]
  return (
    <View style={styles.page}>
      <NavBar title="个人设置" left={{ type: 'back' }} />
      <ScrollPage>
        <AvatarRow image={client.get('image')} onChange={(image) => action('modPerson', { image })} />
        <ProfileRow isFirst label="昵       称:" actionTitle="更改" onPress={open('name')}>
          {client.get('name')}
        </ProfileRow>
        <ProfileRow label="性       别:" onPress={() => chooseGender((gender) => action('modPerson', { gender }))}>
          {genders[client.get('gender') ?? 0] ?? genders[0]}
        </ProfileRow>
        <ProfileRow multiline label="简       介:" onPress={open('sign')}>
          {client.get('sign')}
        </ProfileRow>
        <ProfileRow isFirst label="邮       箱:" actionTitle="修改" onPress={open('mail')}>
          {client.get('mail')}
        </ProfileRow>
        <ProfileRow multiline actionTitle="修改" onPress={open('address')}>
          {receiver && phone && street ? `${receiver} ${phone}\n${street}` : '填写收货地址'}
        </ProfileRow>
        <ScaleImage image={pictures.letterStrip} width={common.size.width} scale={6 / 750} />
      </ScrollPage>
      {panel === 'address' && (
        <AddressForm {...address.toJS()} confirm={(changed) => action('setAddress', changed)} back={close} />
      )}
      {panel && panel !== 'address' && (
        <ProfileTextDialog
          {...texts[panel]}
          value={client.get(panel)}
          confirm={async (text) => isAllowed(panel, text) && action('modPerson', { [panel]: text })}
          close={close}
        />
      )}
      <SecondTapShield key={panel} />
    </View>
  )
}

function chooseGender(choose: (gender: number) => void) {
  const choices = genders.map((text, gender) => ({ text, onPress: () => choose(gender) }))
  page.showView(<AlertView title="选择你的性别" buttons={[...choices, { text: '取消' }]} />)
}

/** Tells the user why a text can't be taken. */
function isAllowed(field: TextField, text: string) {
  if (field !== 'name' || text.trim().length >= SHORTEST_NAME) return true
  message(`昵称长度不能少于${SHORTEST_NAME}个字符`)
  return false
}

function AvatarRow({ image, onChange }: { image?: string; onChange(url: string): void }) {
  const input = useRef<{ imageOnPress(): void }>(null)
  return (
    <ProfileRow isFirst label="头       像:" actionTitle="更换" onPress={() => input.current?.imageOnPress()}>
      <ImageInput ref={input} compress image={image} onChange={onChange} width={40} scale={1} />
    </ProfileRow>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
})
