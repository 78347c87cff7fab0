/*
 * Shows the profile as a list of rows and lets the user edit it through overlays. Values come from
 * the `client` and `address` props, and changes leave through `action`, as `modPerson` for the
 * profile fields or `setAddress` for the address. One state value names the open form, so at most
 * one form covers the page. Gender goes round that state: its choices appear in an alert that
 * `page` shows.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddressForm } from '@/components/ui/AddressForm'
import { ImageInput } from '@/components/ui/ImageInput'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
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

/**
 * The index is the stored gender value, e.g. 1 for 男, both when shown and when chosen, so
 * reordering the labels would change what saved profiles mean.
 */
const GENDER_LABELS = ['保密', '男', '女']
/**
 * Counted after trimming. The upper limit of 16 is the `maxLength` of `name` below.
 */
const MIN_NAME_LENGTH = 4

/** Titles and options of the dialogs in which the user edits the texts of the profile. */
const propsByTextField = {
  name: { title: '设置昵称', tip: '昵称应为4-16个字符，不与其她用户重复', maxLength: 16 },
  sign: { title: '个性签名', multiline: true },
  mail: { title: '设置邮箱' },
}
/**
 * Each name is also a key read from `client` and the field sent with `modPerson`, so a new entry
 * has to match both.
 */
type TextFieldName = keyof typeof propsByTextField

export function ProfileView({ clientData: client, address, action }: PageProps<AccountProfileController>) {
  /** The form that covers the page, if one is open. */
  const [activeForm, setActiveForm] = useState<TextFieldName | 'address'>()
  // Returns a handler, so that `open('name')` in the JSX changes the state on press, not while
  // rendering.
  const open = (next: TextFieldName | 'address') => () => setActiveForm(next)
  // Close only the form that was saved: if the request is slow, the user may have opened another one in the meantime.
  const close = () => setActiveForm((current) => (current === activeForm ? undefined : current))
  // If one of the three is missing or empty, the row shows the prompt to fill in an address. The
  // form still receives whatever is there.
  const [receiver, phone, street] = [address.get('receiver'), address.get('phone'), address.get('address')]
  // A missing gender counts as 0, and a number without a label falls back to the first one. The
  // shield's `key` follows the open form, so React mounts a fresh shield whenever a form opens,
  // closes or gives way to another.
  return (
    <View style={styles.page}>
      <NavBar title="个人设置" left={{ type: 'back' }} />
      <PageScrollView>
        <AvatarRow image={client.get('image')} onChange={(image) => action('modPerson', { image })} />
        <ProfileRow isFirst label="昵       称:" actionTitle="更改" onPress={open('name')}>
          {client.get('name')}
        </ProfileRow>
        <ProfileRow label="性       别:" onPress={() => chooseGender((gender) => action('modPerson', { gender }))}>
          {GENDER_LABELS[client.get('gender') ?? 0] ?? GENDER_LABELS[0]}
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
      </PageScrollView>
      {activeForm === 'address' && (
        <AddressForm {...address.toJS()} confirm={(changed) => action('setAddress', changed)} back={close} />
      )}
      {activeForm && activeForm !== 'address' && (
        <ProfileTextDialog
          {...propsByTextField[activeForm]}
          value={client.get(activeForm)}
          confirm={async (text) => validateText(activeForm, text) && action('modPerson', { [activeForm]: text })}
          close={close}
        />
      )}
      <SecondTapShield key={activeForm} />
    </View>
  )
}

/**
 * Cancel has no handler, so `choose` runs only when a gender is picked.
 */
function chooseGender(choose: (gender: number) => void) {
  const choices = GENDER_LABELS.map((text, gender) => ({ text, onPress: () => choose(gender) }))
  page.showView(<AlertView title="选择你的性别" buttons={[...choices, { text: '取消' }]} />)
}

/**
 * Only the name is checked. Trimming serves the count alone: " abc " has 5 characters but counts
 * as 3 and is refused with a message, while " abcd " passes and is sent with its spaces. On false,
 * the caller skips `modPerson`.
 */
function validateText(field: TextFieldName, text: string) {
  if (field !== 'name' || text.trim().length >= MIN_NAME_LENGTH) return true
  message(`昵称长度不能少于${MIN_NAME_LENGTH}个字符`)
  return false
}

function AvatarRow({ image, onChange }: { image?: string; onChange(url: string): void }) {
  // Lets a tap anywhere on the row start the image choice. It is null until the input is mounted,
  // hence the `?.` on press.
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
