import { page } from './page/page'
import { routers } from './router/routers'

page.setRouter(routers)
