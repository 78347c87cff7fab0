test('in a build for a real server, the default pictures come from its image server', () => {
  process.env.EXPO_PUBLIC_HOST = 'https://www.example.org'
  process.env.EXPO_PUBLIC_IMAGE_URL = 'https://img.example.org'
  const { settings } = require('./settings') as typeof import('./settings')
  const { shareLogo, articleImage, coursewareImage, downloadQrCode } = settings
  for (const picture of [shareLogo, articleImage, coursewareImage, downloadQrCode])
    expect(picture).toMatch(/^https:\/\/img\.example\.org\//)
})
