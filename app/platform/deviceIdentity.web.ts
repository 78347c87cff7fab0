import { bytesToHex } from '@noble/hashes/utils.js'

export const deviceIdentity = {
  /** Returns a random UUID. `crypto.randomUUID` doesn't exist on pages that were loaded over plain HTTP. */
  createId() {
    const hex = bytesToHex(crypto.getRandomValues(new Uint8Array(16)))
    return [hex.slice(0, 8), hex.slice(8, 12), `4${hex.slice(13, 16)}`, `a${hex.slice(17, 20)}`, hex.slice(20)].join(
      '-',
    )
  },
  hasId: true,
  /** Returns no headers: browsers set the User-Agent header themselves. */
  toHeaders: (_userAgent: string): Record<string, string> => ({}),
}
