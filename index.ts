import '@/core/start'
import { AppView } from '@/core/AppView'
import { page } from '@/core/page/page'
import { mount } from '@/platform/mount'
import { routers } from '@/view/routers'

page.setRouter(routers)
mount('PQOApp', AppView)
