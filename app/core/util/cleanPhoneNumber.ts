/**
 * Removes the country calling code `areaCode`, spaces, hyphens, parentheses and invisible marks from a pasted phone
 * number: the server rejects numbers with them.
 */
export function cleanPhoneNumber(pasted: string, areaCode = '+86') {
  const phone = pasted.replace(/[\s()\u200B-\u202E-]/g, '')
  return phone.startsWith(areaCode) ? phone.slice(areaCode.length) : phone
}
