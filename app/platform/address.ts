import { restart } from './restart'

/** Only a browser shows addresses. */
export const address = {
  connect(_pages: object) {},
  report(url: string, _depth: number) {
    restart.setPage(url)
  },
}
