const SHOWN_TIME = 2000
const FADE_TIME = 200

const box = document.createElement('div')
box.setAttribute('role', 'status')
Object.assign(box.style, {
  position: 'absolute',
  bottom: '12%',
  left: '50%',
  transform: 'translateX(-50%)',
  boxSizing: 'border-box',
  width: 'max-content',
  maxWidth: '80%',
  padding: '10px 18px',
  borderRadius: '20px',
  background: 'rgba(42,45,47,0.94)',
  color: '#fff',
  font: '14px/20px system-ui, sans-serif',
  textAlign: 'center',
  whiteSpace: 'pre-line',
  overflowWrap: 'anywhere',
  pointerEvents: 'none',
  transition: `opacity ${FADE_TIME}ms`,
})

let timer: ReturnType<typeof setTimeout>

/** A browser has no toasts of its own: one box in the app's frame shows the latest text. */
export const toast = {
  show(text: string) {
    clearTimeout(timer)
    box.textContent = text
    box.style.opacity = '1'
    document.getElementById('root')?.append(box)
    timer = setTimeout(() => {
      box.style.opacity = '0'
      timer = setTimeout(() => box.remove(), FADE_TIME)
    }, SHOWN_TIME)
  },
}
