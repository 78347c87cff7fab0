import { bytesToHex } from '@noble/hashes/utils.js'

export const identity = {
  /** A random UUID. The browser's own generator is missing where the page came over plain http. */
  createId() {
    const hex = bytesToHex(crypto.getRandomValues(new Uint8Array(16)))
    return [hex.slice(0, 8), hex.slice(8, 12), `4${hex.slice(13, 16)}`, `a${hex.slice(17, 20)}`, hex.slice(20)].join(
      '-',
    )
  },
  hasId: true,
  /** A browser names itself. */
  toHeaders: (_userAgent: string): Record<string, string> => ({}),
}
