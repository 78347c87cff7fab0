export const system = { exitApp() {} }
