/** Removes the spaces and hyphens that a pasted phone number may contain: the server rejects numbers with them. */
export const removePhoneSeparators = (phone: string) => phone.replace(/[\s-]/g, '')
