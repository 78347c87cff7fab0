import { appRestart } from './appRestart'

/**
 * Keeps the browser's history and address bar up to date. Phones have neither: there, this only remembers the URL of
 * the current screen, so that it can be reopened after a restart of the app.
 */
export const browserHistory = {
  connect(_pages: object) {},
  update(url: string, _depth: number) {
    appRestart.setPage(url)
  },
}
