export const wechat = { launchMiniApp(_app: { type: number; userName: string; path: string }) {} }
