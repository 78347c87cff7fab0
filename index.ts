import '@/core/start'
import { AppView } from '@/core/AppView'
import { mount } from '@/platform/mount'

mount('PQOApp', AppView)
