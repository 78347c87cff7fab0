import '@/core/start'
import { page } from '@/core/page/page'
import { routers } from '@/view/routers'

page.setRouter(routers)

export { AppView } from '@/core/AppView'
