/** In a browser, `model` is the user agent string, which also contains the version. */
export const deviceInfo = {
  manufacturer: '',
  model: navigator.userAgent,
  systemVersion: '',
  getIpAddress: async () => '',
}
