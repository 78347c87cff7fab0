const TOAST_DURATION_MS = 2000
const FADE_DURATION_MS = 200

const toastElement = document.createElement('div')
toastElement.setAttribute('role', 'status')
Object.assign(toastElement.style, {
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
  transition: `opacity ${FADE_DURATION_MS}ms`,
})

let timer: ReturnType<typeof setTimeout>

/** Browsers have no toasts of their own, so this shows an HTML element above the app. */
export const toast = {
  show(text: string) {
    clearTimeout(timer)
    toastElement.textContent = text
    toastElement.style.opacity = '1'
    document.getElementById('root')?.append(toastElement)
    timer = setTimeout(() => {
      toastElement.style.opacity = '0'
      timer = setTimeout(() => toastElement.remove(), FADE_DURATION_MS)
    }, TOAST_DURATION_MS)
  },
}
