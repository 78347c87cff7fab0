export const umessage = { handleUserInfo(_payload: unknown) {} }
