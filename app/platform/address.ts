/** Only a browser shows addresses. */
export const address = {
  connect(_pages: object) {},
  report(_url: string, _depth: number) {},
}
