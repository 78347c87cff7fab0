import { followMouse } from './followMouse.web'

/** How much of a page must be dragged to turn it. */
const TURN = 0.15
/** By then the browser has scrolled to the page. */
const TURN_TIME = 500

function findScroller(target: EventTarget | null) {
  for (let element = target as Element | null; element; element = element.parentElement) {
    const isWider = element.scrollWidth > element.clientWidth
    if (isWider && getComputedStyle(element).overflowX === 'auto') return element as HTMLElement
  }
}

/** A mouse drags what scrolls sideways, as a finger does. A browser itself only scrolls it by wheel. */
window.addEventListener('mousedown', (down) => {
  const scroller = findScroller(down.target)
  if (!scroller) return
  const { scrollLeft, clientWidth } = scroller
  const isPager = getComputedStyle(scroller).scrollSnapType !== 'none'
  followMouse(
    down,
    ({ clientX }) => {
      scroller.style.scrollSnapType = 'none'
      scroller.scrollLeft = scrollLeft + down.clientX - clientX
    },
    () => {
      if (!isPager) return
      const turned = (scroller.scrollLeft - scrollLeft) / clientWidth
      const pages = Math.abs(turned) > TURN ? Math.sign(turned) : 0
      scroller.scrollTo({ left: scrollLeft + pages * clientWidth, behavior: 'smooth' })
      setTimeout(() => {
        scroller.style.scrollSnapType = ''
      }, TURN_TIME)
    },
  )
})
