/** Only a browser shows addresses. */
export const address = {
  report(_url: string, _depth: number) {},
}
