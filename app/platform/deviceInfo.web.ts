/** A browser tells its own name and version in one. */
export const deviceInfo = {
  manufacturer: '',
  model: navigator.userAgent,
  systemVersion: '',
  getIpAddress: async () => '',
}
