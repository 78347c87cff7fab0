import { StyleSheet, View } from 'react-native'
import { EmojiText } from '@/components/content/EmojiText'
import { emojiPictureNames } from '@/components/content/emojiPictureNames'
import { FilledButton } from '@/components/ui/FilledButton'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { dialog } from '@/core/panel/dialog'
import { settings } from '@/core/settings'
import { images } from '@/core/style/images'
import { downloadImage } from '@/core/upload/downloadImage'
import { Example } from './Example'

const cakePictureUrl = `${settings.imageUrl}/scene.birthday-cake.strawberry.1?750X563`
const bakerPortraitUrl = `${settings.imageUrl}/portrait.woman-cook-light.1?200X200`

const downloadCakePicture = () =>
  downloadImage(cakePictureUrl).then(
    () => dialog.openTopTip('保存图片成功'),
    () => dialog.openTopTip('下载失败'),
  )

export const PicturesSection = () => (
  <>
    <Example label="ScaleImage: by its width, fitted into a size, with a watermark">
      <View style={styles.row}>
        <ScaleImage image={cakePictureUrl} width={110} />
        <ScaleImage image={cakePictureUrl} width={110} maxSize={{ width: 110, height: 50 }} />
        <ScaleImage image={cakePictureUrl} width={110} watermark />
      </View>
    </Example>
    <Example label="RoundImage and the badge of experts">
      <View style={styles.row}>
        <RoundImage image={bakerPortraitUrl} width={40} />
        <ScaleImage image={images.client.talent} width={55} />
      </View>
    </Example>
    <Example label="EmojiText">
      <EmojiText
        style={styles.text}
        value={`好[微笑]吃，[ok]不是表情。${Object.keys(emojiPictureNames)
          .map((face) => `[${face}]`)
          .join('')}`}
      />
    </Example>
    <Example label="downloadImage">
      <FilledButton title="保存图片" onPress={downloadCakePicture} />
    </Example>
  </>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 15 },
  text: { paddingHorizontal: 15, fontSize: 15, lineHeight: 24 },
})
