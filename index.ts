import { mount } from '@/platform/mount'

mount('PQOApp', () => require('@/main').AppView)
