import { backButton } from './backButton.web'

function createHtmlElement(name: string, text: string, style: Partial<CSSStyleDeclaration>) {
  const made = document.createElement(name)
  made.textContent = text
  Object.assign(made.style, style)
  return made
}

/** Creates a button that closes the dialog and sets its `returnValue` to `value`. */
const createButton = (text: string, value: string) =>
  Object.assign(
    createHtmlElement('button', text, { display: 'block', width: '100%', marginTop: '8px', padding: '10px' }),
    {
      value,
    },
  )

/**
 * Shows a dialog that simulates another app, such as WeChat, above everything else. Resolves to the button that the
 * user pressed, or to undefined if they went back.
 */
export const simulatedAppDialog = {
  open: (app: string, text: string, answers: readonly string[]) =>
    new Promise<string | undefined>((resolve) => {
      const form = createHtmlElement('form', '', { font: '15px/22px system-ui, sans-serif' }) as HTMLFormElement
      form.method = 'dialog'
      form.append(createHtmlElement('strong', app, {}), createHtmlElement('p', text, { whiteSpace: 'pre-line' }))
      form.append(...answers.map((answer) => createButton(answer, answer)), createButton('返回', ''))

      const style = { width: '260px', border: 'none', borderRadius: '12px' }
      const dialog = createHtmlElement('dialog', '', style) as HTMLDialogElement
      const endBack = backButton.add(() => {
        dialog.close()
        return true
      })
      dialog.onclose = () => {
        endBack()
        dialog.remove()
        resolve(dialog.returnValue || undefined)
      }
      dialog.append(form)
      document.body.append(dialog)
      dialog.showModal()
    }),
}
