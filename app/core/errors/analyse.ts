export const analyse = { trackPageView(_url: string) {}, setIsFirst(_isFirst: boolean) {} }
