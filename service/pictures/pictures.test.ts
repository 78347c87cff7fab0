import { createSampleToken } from '@/platform/sampleToken'
import { parseFields } from '../fields'
import { buildServer } from '../server'
import { createState } from '../state'
import { drawPicture } from './draw'

test('can draw the pictures of all sample content', () => {
  for (const { contentId, image } of createState().contents.values()) {
    const [, name] = /\/cdn\/([^?]+)/.exec(image) ?? []
    const drawing = name ? drawPicture(decodeURIComponent(name), 750, 750) : '<svg/>'
    expect([contentId, /undefined|NaN/.exec(drawing ?? 'undefined')]).toEqual([contentId, null])
  }
})

test.each(['/recommend/getIndexSelect', '/v2/feed/getNew', '/feed/getNewRecipeDish'])(
  '%s shows no baked good twice within ten rows',
  async (path) => {
    const server = await buildServer({ webFolder: 'nowhere' })
    const query = 'uuid=test&pageSize=60'
    const answer = await server.inject(`/api${path}?${query}&csrfToken=${createSampleToken(parseFields(query))}`)
    const { data } = answer.json()
    const rows: { coverImage: string }[] = data.data ?? data.content.data
    // Without the seed at the end, which differs in each record.
    const scenes = rows.map(({ coverImage }) => coverImage.replace(/\.\d+\?.*/, ''))
    expect(scenes).toHaveLength(60)
    expect(scenes.filter((scene, i) => scenes.slice(i + 1, i + 10).includes(scene))).toEqual([])
  },
)
