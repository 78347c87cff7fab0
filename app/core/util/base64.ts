export function encodeBase64(source: string | Uint8Array) {
  const bytes = typeof source === 'string' ? new TextEncoder().encode(source) : source
  let text = ''
  for (const byte of bytes) text += String.fromCharCode(byte)
  return btoa(text)
}

export const decodeBase64 = (code: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(code), (letter) => letter.charCodeAt(0)))
