import { followMouse } from './followMouse.web'

/** How much of a page must be dragged to turn it. */
const TURN = 0.15
/** By then the browser has scrolled to the page. */
const TURN_TIME = 500
/** Ends the last turn of each pager, which snaps to no page until then. */
const turns = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>()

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
  const isPager = turns.has(scroller) || getComputedStyle(scroller).scrollSnapType !== 'none'
  let x = down.clientX

  const drag = ({ clientX }: MouseEvent) => {
    clearTimeout(turns.get(scroller))
    scroller.style.scrollSnapType = 'none'
    scroller.scrollLeft += x - clientX
    x = clientX
  }
  const turnPage = () => {
    const { clientWidth } = scroller
    const page = scroller.scrollLeft / clientWidth
    const isTurned = Math.abs(x - down.clientX) > TURN * clientWidth
    const nearest = isTurned ? (x < down.clientX ? Math.ceil(page) : Math.floor(page)) : Math.round(page)
    // `scrollTo` of a scroll view's element takes other arguments.
    scroller.scroll({ left: nearest * clientWidth, behavior: 'smooth' })
    const end = setTimeout(() => {
      scroller.style.scrollSnapType = ''
    }, TURN_TIME)
    turns.set(scroller, end)
  }
  followMouse(down, drag, () => isPager && turnPage())
})
