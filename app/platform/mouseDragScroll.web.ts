import { trackMouseDrag } from './trackMouseDrag.web'

/** The mouse has to be dragged by this fraction of a page's width to turn the page. */
const PAGE_TURN_THRESHOLD = 0.15
/** Time in milliseconds after which the browser has finished scrolling to the page. */
const PAGE_TURN_DURATION_MS = 500
/** For each pager (a scroll view that snaps to pages): the timer that turns snapping on again after a drag. */
const snapTimers = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>()

function findHorizontalScroller(target: EventTarget | null) {
  for (let element = target as Element | null; element; element = element.parentElement) {
    const isWider = element.scrollWidth > element.clientWidth
    if (isWider && getComputedStyle(element).overflowX === 'auto') return element as HTMLElement
  }
}

/**
 * Lets the mouse drag horizontal scroll views, as a finger does. Browsers themselves only scroll them with the wheel.
 */
window.addEventListener('mousedown', (down) => {
  const scroller = findHorizontalScroller(down.target)
  if (!scroller) return
  const isPager = snapTimers.has(scroller) || getComputedStyle(scroller).scrollSnapType !== 'none'
  let x = down.clientX

  const drag = ({ clientX }: MouseEvent) => {
    clearTimeout(snapTimers.get(scroller))
    scroller.style.scrollSnapType = 'none'
    scroller.scrollLeft += x - clientX
    x = clientX
  }
  const turnPage = () => {
    const { clientWidth } = scroller
    const page = scroller.scrollLeft / clientWidth
    const isTurned = Math.abs(x - down.clientX) > PAGE_TURN_THRESHOLD * clientWidth
    const nearest = isTurned ? (x < down.clientX ? Math.ceil(page) : Math.floor(page)) : Math.round(page)
    // Not `scrollTo`, which React Native for Web replaces by a method with other parameters.
    scroller.scroll({ left: nearest * clientWidth, behavior: 'smooth' })
    const end = setTimeout(() => {
      scroller.style.scrollSnapType = ''
    }, PAGE_TURN_DURATION_MS)
    snapTimers.set(scroller, end)
  }
  trackMouseDrag(down, drag, () => isPager && turnPage())
})
